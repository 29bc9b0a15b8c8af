/*
 * Draws one stage as a slot with name, portrait and stars, and makes it the window's stage on a
 * click. Create draws what is fixed and then calls ShowProgress, which reads the player's record
 * and can be repeated alone. A click broadcasts the stage id, by which the enabled slots set or
 * drop their check marks.
 */
namespace Fernreach.Client.Modes.Stages;

/// <summary>One stage in the list of a chapter.</summary>
public sealed class JxPveEnemySlot : Component, IClickHandler
{
    private const int Elite = 1;

    [Bound]
    private List<Sprite> m_npcStarList = [];

    [Bound]
    private Label m_nameLabel = null!;

    [Bound]
    private Sprite m_portraitSp = null!;

    [Bound]
    private SceneObject jingying = null!,
        m_checkState = null!,
        m_starNode = null!;

    public JxLocalNpc m_localNpc { get; private set; } = null!;

    public static void ShowStars(List<Sprite> sprites, int stars)
    {
        // The index counts from 0, so 2 stars turn sprites 0 and 1 into star_07 and leave the
        // others star_05.
        foreach (var (index, sprite) in sprites.Index())
            sprite.SpriteName = index < stars ? "star_07" : "star_05";
    }

    public void Create(JxLocalNpc npc)
    {
        m_localNpc = npc;
        (m_nameLabel.Text, m_portraitSp.SpriteName) = (npc.m_name, npc.m_NpcResName);
        jingying.IsActive = npc.m_speType == Elite;
        ShowProgress();
    }

    public void ShowProgress()
    {
        var level = JxInstanceDataMgr.SharedInstance.GetPbLevelInfo(m_localNpc.m_id);
        m_portraitSp.Grey = level == null;
        // Hidden only if a record exists and says not passed. Without a record the pattern also
        // matches, and the node shows with 0 stars.
        m_starNode.IsActive = level is not { passed: false };
        ShowStars(m_npcStarList, level?.star ?? 0);
    }

    public void OnClick()
    {
        Messenger.Broadcast(JxMacro.CST_CLICK_NPC, m_localNpc.m_id);
        UpdateNpcData();
    }

    /// <summary>Makes this stage the one that the window shows.</summary>
    public void UpdateNpcData() => GetInParents<JxInstancePrepareWindow>()?.SetNpcData(m_localNpc);

    protected override void OnEnable() =>
        this.WhileEnabled.Add<int>(JxMacro.CST_CLICK_NPC, id => m_checkState.IsActive = id == m_localNpc.m_id);
}
