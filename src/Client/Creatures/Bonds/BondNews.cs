namespace Fernreach.Client.Creatures.Bonds;

/// <summary>Tells the player of each bond that has become active, since that happens somewhere else: in a battle, or in storage.</summary>
public static class BondNews
{
    /// <summary>The active bonds of the latest list; null before the first.</summary>
    private static HashSet<int>? _active;

    public static void Hear(PetBookFettersInfoSC list)
    {
        HashSet<int> active =
        [
            .. from series in list.petBookFettersInfoList
            from bond in series.FettersInfos
            where bond.fettersLv > 0
            select bond.fettersId,
        ];
        string[] names =
        [
            .. JxUIDataMgr
                .Instance.m_JxPropertyInfo.m_PetBookFettersList.Where(bond =>
                    active.Contains(bond.m_fettersId) && _active?.Contains(bond.m_fettersId) == false
                )
                .Select(bond => bond.m_fettersName),
        ];
        _active = active;
        if (names.Length > 0)
            Attention.WhenFree(() => JxPopupWindow.ShowText("BOND_ACTIVE", string.Join(", ", names)));
    }

    [ForgetsPlayer]
    public static void Forget() => _active = null;
}
