/*
 * Fills a popup with the total bonuses of an adventure board. The caller wraps the nodes in the
 * data class, whose path names the prefab, and SetData turns them into one total per stat. AddRow
 * then puts each total into the grid as a caption and a value.
 */
namespace Fernreach.Client.Modes.Adventure;

public sealed class WP_PVEAttributeData(List<JxOneAdventureInfo> nodes) : WindowPopupModeBase
{
    public readonly List<JxOneAdventureInfo> infos = nodes;

    public override string v_PrefabPath => "PvePrepareWindow/JxPVEShowAttributePanel";
}

/// <summary>Sums the bonuses of the activated nodes by stat.</summary>
public sealed class JxPVEShowAttributePanel : WindowPopupBase
{
    [Bound]
    private Grid m_CenterGrid = null!;

    [Bound]
    private SceneObject m_AttributePref = null!;

    [Bound]
    private Label m_areaLabel = null!;

    /// <summary>
    /// A bonus's m_Type is cast to this to pick a sprite, so the numbers must stay in step with
    /// that data.
    /// </summary>
    public enum AttributeType
    {
        Life = 1,
        Attack,
        Def,
        SpecialAttack,
        SpecialDef,
    }

    public override void SetData(WindowPopupModeBase data)
    {
        var nodes = ((WP_PVEAttributeData)data).infos;
        m_areaLabel.Text = Localization.Format("BOARD_BONUSES_OF", nodes.FirstOrDefault()?.Row.m_AreaName ?? "");
        // Nodes at level 0 add nothing, and OfType drops null bonuses. Two nodes of one type worth
        // 10 and 15 end up as a single row reading "+25".
        var stats = nodes
            .Where(node => node.m_Lv > 0)
            .Select(node => node.BonusAt(node.m_Lv))
            .OfType<JxLocalAttributeInfo>()
            .GroupBy(bonus => bonus.m_Type)
            .ToList();
        if (stats.Count == 0)
            AddRow(Localization.Get("NO_ATTRIBUTE"), "");
        foreach (var stat in stats)
        {
            var row = AddRow(
                $"{Localization.Get("FETTER_TYPE_EX_99")} {Localization.Get($"PERSON_{stat.Key}")}",
                $"+{stat.Sum(bonus => bonus.m_AttributeValue)}"
            );
            // Life has no arm of its own and shares the default sprite with unlisted types.
            row.Child<Sprite>("Bg/Sprite").SpriteName = (AttributeType)stat.Key switch
            {
                AttributeType.Attack => "NG_Pet_Left_BG_4",
                AttributeType.Def => "NG_Pet_Left_BG_2",
                AttributeType.SpecialAttack => "NG_Pet_Left_BG_3",
                AttributeType.SpecialDef => "NG_Pet_Left_BG_5",
                _ => "NG_Pet_Left_BG_7",
            };
        }
    }

    private SceneObject AddRow(string caption, string value)
    {
        var row = m_CenterGrid.AddRow(m_AttributePref, "OneAttribute");
        (row.Child<Label>("Attribute").Text, row.Child<Label>("addValue").Text) = (caption, value);
        return row;
    }
}
