/*
 * Answers each message about a new pair with a copy of the gauge prefab, which it places and fills
 * through Show.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>Stacks one fury gauge for each pair of creatures that shares a combination skill.</summary>
public class JxBattleCombineGroupMgr : BattleListener
{
    private const float Spacing = 70;

    [Bound]
    public SceneObject m_groupItemPrefab = null!;
    private int m_groupCount;

    public void AddGroup(int groupId, List<JxCharacterEntity> units, bool isShow)
    {
        var gauge = m_groupItemPrefab.CopyUnder(m_groupItemPrefab.Parent!);
        // The count rises after its use, so the gauges sit at 0, 70, 140 and so on.
        gauge.LocalPosition = new(0, Spacing * m_groupCount++, 0);
        gauge.Require<JxBattleCombineGroupItem>().Show(groupId, units, isShow);
    }

    protected override void OnCreate() =>
        Listen<int, List<JxCharacterEntity>, bool>(JxMacro.CST_UI_ADD_COMBINE_GROUP, AddGroup);
}
