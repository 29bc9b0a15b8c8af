/*
 * Fills one row of a creature's comment board and sends the player's vote or report on it.
 * UpdateInfo must run first: it keeps the comment in _info, and both the button plates and the
 * click handlers read their state from there. The three click handlers meet in OnClickLikeOrNega,
 * which either says that the action was already taken or sends a request through the open
 * JxPetCommentPanel.
 */
namespace Fernreach.Client.Creatures.Comments;

/// <summary>One comment on the board, with its votes.</summary>
public class PetComtItem : Component
{
    private const float LockSeconds = 1;

    [Bound]
    public Label m_lblName = null!;

    [Bound]
    public Label m_lblDesc = null!;

    [Bound]
    public Label m_lblLike = null!;

    [Bound]
    public Label m_lblNega = null!;

    [Bound]
    public Sprite m_headIcon = null!;

    [Bound]
    public Sprite m_bgLike = null!;

    [Bound]
    public Sprite m_bgNega = null!;

    [Bound]
    public Sprite m_bgReport = null!;

    [Bound]
    public Grid m_gridSkill = null!;

    [Bound]
    public JxUIItemBaseSlot m_equipSlot = null!;

    private CommentInfo _info = new();

    public void UpdateInfo(CommentInfo info)
    {
        _info = info;
        // A server that is not in the list gives null, and the name then stands without the
        // "server-" prefix.
        var server = JxUIDataMgr.Instance.m_ServerItem.Find(item => item.srvId == info.SrvId)?.srvName;
        m_lblName.Text = string.IsNullOrEmpty(server)
            ? $"{info.targetPlayerName}"
            : $"{server}-{info.targetPlayerName}";
        (m_lblDesc.Text, m_lblLike.Text, m_lblNega.Text) = (info.describe ?? "", $"{info.likes}", $"{info.treadOn}");
        m_headIcon.Atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(info.iconUrl);
        m_headIcon.SpriteName = info.iconUrl ?? "";
        (m_bgLike.SpriteName, m_bgNega.SpriteName, m_bgReport.SpriteName) = (
            Plate(EComOpType.LIKES),
            Plate(EComOpType.TREAD_ON),
            Plate(EComOpType.REPORT)
        );
        JxPetCommentPanel.ShowMoves(m_gridSkill, info.skills);
        m_equipSlot.Create(info.carryId);
    }

    [Unused]
    public void OnClickLike() => OnClickLikeOrNega(EComOpType.LIKES);

    [Unused]
    public void OnClickNega() => OnClickLikeOrNega(EComOpType.TREAD_ON);

    public void OnClickReport() => OnClickLikeOrNega(EComOpType.REPORT);

    public void OnClickLikeOrNega(EComOpType type)
    {
        // Anything that is neither a like nor a TREAD_ON gets the report texts.
        var (thanks, repeated) = type switch
        {
            EComOpType.LIKES => ("PET_LIKE_COMPLETE_TIP", "PET_LIKE_COMPLETE_TIP_01"),
            EComOpType.TREAD_ON => ("PET_MEGA_COMPLETE_TIP", "PET_MEGA_COMPLETE_TIP_01"),
            _ => ("PET_REPORT_COMPLETE_TIP", "PET_REPORT_COMPLETE_TIP_01"),
        };
        // A repeated action is answered here and sends nothing. Without an open board nothing
        // happens either, as the request needs its card id.
        if (HasDone(type))
            JxPopupWindow.ShowText(repeated);
        else if (JxPetCommentPanel.GetInstance() is { } board)
        {
            // The thanks are left with the board before the request goes out; this row shows none
            // itself.
            board.Thanks = thanks;
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_COMMENT_OPERATION_1492,
                new CardCommentOperationCS
                {
                    id = _info.id,
                    opType = type,
                    targetId = JxPlayer.sharedInstance.GetId(),
                    cardId = board.GetCardId(),
                }
            );
            JxLockScreenWindow.Create(LockSeconds);
        }
    }

    /// <summary>
    /// Likes and TREAD_ON share isOp, which holds one operation at a time, while a report has its
    /// own flag. With isOp at LIKES, the like counts as done and TREAD_ON does not.
    /// </summary>
    private bool HasDone(EComOpType type) => type == EComOpType.REPORT ? _info.isReport : _info.isOp == (int)type;

    private string Plate(EComOpType type) => HasDone(type) ? "NG_ButtonYellow" : "NG_ButtonBlue";
}
