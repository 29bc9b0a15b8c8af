/*
 * Shows one board at a time: Create refills the open panel and makes a new one when there is none.
 * ShowPanel rebuilds the rows and remembers the species, which EnterComtPanel hands to
 * CommentPanel if the player's level allows it. ShowMoves fills whatever grid it is given, and
 * CommentPanel draws its moves with it too.
 */
namespace Fernreach.Client.Creatures.Comments;

/// <summary>What players recommend for one species.</summary>
public class JxPetCommentPanel : Component
{
    private static JxPetCommentPanel? m_petComtPanel;

    [Bound]
    public Grid m_uiGrid = null!;

    [Bound]
    public SceneObject m_objNotComt = null!;
    private int _cardId;

    /// <summary>Opens the board, or refills the one that is open.</summary>
    public static void Create(List<CommentInfo> lstComtInfo, int cardId)
    {
        m_petComtPanel = GetInstance() ?? ResourceMgr.CreateUiPrefab<JxPetCommentPanel>("JxPetComment");
        m_petComtPanel.ShowPanel(lstComtInfo, cardId);
    }

    public static JxPetCommentPanel? GetInstance() => m_petComtPanel.OrNull();

    public int GetCardId() => _cardId;

    public void ShowSkillDesc(JxUISkillShowItem iteminfo) =>
        jxUISkillDescShow.Create(iteminfo, jxUISkillDescShow.ShowType.PetComment);

    internal static void ShowMoves(Grid grid, IEnumerable<int> skillIds)
    {
        // The old slots go first, so that a redraw replaces them and does not add to them.
        grid.Object.DestroyChildren();
        // A move without skill info is shown with pp 0, and one for which Create returns null is
        // left out.
        foreach (var id in skillIds)
            JxUISkillShowItem
                .Create(
                    new Skill { skillId = id, pp = JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(id)?.m_ppVal ?? 0 },
                    0,
                    true
                )
                ?.Object.AttachTo(grid.Object);
        grid.Arrange();
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    /// <summary>The text that thanks the player for the vote or report that is under way.</summary>
    internal string? Thanks { get; set; }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Accept stands before the test of Thanks, so the reply is taken even when there is no
        // text to show.
        if (msg.msgType == ProtocolId.E_COMMENT_OPERATION_1492 && msg.Accept() && Thanks != null)
            JxPopupWindow.ShowText(Thanks);
    }

    private void ShowPanel(List<CommentInfo> comments, int cardId)
    {
        _cardId = cardId;
        m_uiGrid.Object.DestroyChildren();
        foreach (var comment in comments)
            ResourceMgr.CreateUiPrefab<PetComtItem>("PetCommentItem", m_uiGrid.Object).UpdateInfo(comment);
        m_uiGrid.Arrange();
        m_objNotComt.SetActive(comments.Count == 0);
    }

    private void EnterComtPanel()
    {
        var level = JxFunctionOpenDataMgr.GetInstance().GetOpenFunctionLv((int)SystemType.E_PET_COMMENT);
        // Reaching the level is enough: if it is 20, a player at 20 gets in, and one at 19 sees a
        // message that names 20.
        if (JxPlayer.sharedInstance.GetLv() >= level)
            CommentPanel.Create(_cardId);
        else
            JxPopupWindow.ShowText("PET_COMMENT_FUNTION_OPEN", level);
    }

    private void ClosePanel() => Object.Destroy();
}
