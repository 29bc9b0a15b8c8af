namespace Fernreach.Client.Creatures.Store;

/// <summary>One line of a nature's effect: the name of a stat and its factor.</summary>
public sealed record JxCharacterItemData(string m_personAbility, float m_num);
