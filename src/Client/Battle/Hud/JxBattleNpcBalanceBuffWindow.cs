/*
 * Opens a sliding window that describes one handicap, with its text chosen by the buff type.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>Explains one handicap of a trainer battle.</summary>
public class JxBattleNpcBalanceBuffWindow : SlidingInfoWindow
{
    [Bound]
    public Label m_desLabel = null!;

    [Bound]
    public SceneObject m_moveNode = null!;

    [Bound]
    public SceneObject m_bgCollier = null!;

    public static void Create(int buffType, int maxLv)
    {
        var window = ResourceMgr.CreateUiPrefab<JxBattleNpcBalanceBuffWindow>("BattleNpcBalanceBuffWindow");
        // The level cap needs its number in the sentence. Without a positive maxLv it is looked up
        // in the table like other types, and a type without a row leaves the prefab's text.
        if (buffType == JxBattleBalanceBuffItem.LevelCap && maxLv > 0)
            window.m_desLabel.Text = Localization.Format("BATTLE_NPC_BALANCE_LV", maxLv);
        else if (JxPersonalityDataMgr.SharedInstance.GetLocalNpcBattleDebuffInfo(buffType) is { } row)
            window.m_desLabel.Text = row.m_buffDescribe;
        Slide(window.m_moveNode, window.m_bgCollier, new(190, 60, 0), new(-30, 60, 0));
    }
}
