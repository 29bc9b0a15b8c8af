namespace Fernreach.Client.Creatures.Store;

/// <summary>The page on which the creature centre opens.</summary>
public enum ElfState
{
    ELF_GO_MyComputer = 0,
}

/// <summary>How the storage is sorted.</summary>
public enum ElfHomeStyle
{
    ELF_GO_DJ = 2,
}

/// <summary>How the lists for training and resetting are sorted.</summary>
public enum ElfTraningStyle
{
    ELF_GO_DJ = 2,
}

/// <summary>The kind of a creature reset.</summary>
public enum ResetStyle
{
    RESET_STYLE_ONE = 1,
}

/// <summary>Whose tree the guild orchard shows.</summary>
public enum GulidFruitTree
{
    RESET_STYLE_MY = 1,
}
