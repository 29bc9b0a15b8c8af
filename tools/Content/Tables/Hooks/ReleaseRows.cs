namespace Fernreach.Content.Tables.Hooks;

/// <summary>Gives every species the materials that it leaves on release: more and finer ones the rarer it is.</summary>
public sealed class ReleaseRows : ITableHook
{
    private const int GrowthSeed = 100500001;
    private const int PolishingSand = 100500004;
    private const int StarShard = 100500006;
    private const int WakingFeather = 100500007;
    private const int Certain = 100;

    /// <summary>Each material, with the rarity from which one is left. Each rarity above that adds another.</summary>
    private static readonly (int Item, int FromRarity)[] Materials =
    [
        (PolishingSand, 1),
        (GrowthSeed, 2),
        (StarShard, 4),
        (WakingFeather, 5),
    ];

    public int Order => 900;

    public void Derive(TableBuild build)
    {
        var rows = build.Tables.Items.m_DisintegrateList;
        foreach (
            var species in build.Tables.Pets.m_characterList.ExceptBy([.. rows.Select(row => row.m_petID)], species =>
                species.m_id
            )
        )
        {
            var row = new JxLocalDisintegrateInfo { m_petID = species.m_id };
            foreach (var (item, fromRarity) in Materials)
                if (species.m_rare - fromRarity + 1 is > 0 and var least)
                    row.m_materials.Add(
                        new()
                        {
                            m_materialId = item,
                            m_materialRate = Certain,
                            m_materialNum = $"{least},{least + 1}",
                        }
                    );
            rows.Add(row);
        }
    }
}
