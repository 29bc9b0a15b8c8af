namespace Fernreach.Tables.Modes;

/// <summary>The ladders as a match request numbers them.</summary>
public enum LadderMatch
{
    Ranked = 0,
    Fair = 5,
    Standard = 6,
}

/// <summary>The ladders as a result numbers them.</summary>
public enum LadderBattle
{
    Ranked = 1,
    Fair = 16,
    Standard = 17,
}
