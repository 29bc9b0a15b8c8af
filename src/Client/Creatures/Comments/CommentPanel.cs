/*
 * Create opens the panel with the species' recommended moves filled in. The player then swaps
 * moves and picks a held item in other windows, whose choices come back as the two JxMacro events
 * while the panel is enabled. OnClickCommentPet sends the whole comment, and an accepted reply
 * closes the panel; otherwise it stays open with its contents.
 */
namespace Fernreach.Client.Creatures.Comments;

/// <summary>Writes a comment: a text, four moves and a held item.</summary>
public class CommentPanel : Component
{
    private static CommentPanel? m_self;

    [Bound]
    public TextInput m_uiInput = null!;

    [Bound]
    public Grid m_gridSkill = null!;

    [Bound]
    public JxUIItemBaseSlot m_equipSlot = null!;

    private List<int> _lstSkillId = [];
    private int _cardId;
    /// <summary>
    /// The move slot whose picker was opened last. OnReplaceSkill reads it when the choice arrives.
    /// </summary>
    private int _idx;
    /// <summary>
    /// Stays 0 until an item is chosen, and OnClickCommentPet sends nothing while it is 0.
    /// </summary>
    private int _equipId;

    public static void Create(int cardId)
    {
        m_self = ResourceMgr.CreateUiPrefab<CommentPanel>("CommentPanel");
        m_self._cardId = cardId;
        var recommended = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(cardId)?.m_recommendSkill ?? "";
        // Ids of 0 or less are dropped, so the panel may open with fewer moves than the table
        // lists.
        m_self._lstSkillId = TableText.Numbers(recommended).FindAll(id => id > 0);
        m_self.ShowSkill();
    }

    /// <summary>
    /// ClosePanel destroys the panel without resetting m_self, hence the pass through OrNull.
    /// </summary>
    public static CommentPanel? GetInstance() => m_self.OrNull();

    /// <summary>True for a move that the comment already has, and that cannot be picked again.</summary>
    public bool IsCanReplaceSkill(int skillId) => _lstSkillId.Contains(skillId);

    protected override void OnEnable() =>
        this
            .WhileEnabled.AddReplies(NetworkProc)
            .Add<int>(JxMacro.E_PET_COMMENT_SKILL_REPLACE, OnReplaceSkill)
            .Add<int>(JxMacro.E_PET_COMMENT_EQUIP_REPLACE, OnReplaceEquip);

    private void ShowSkill() => JxPetCommentPanel.ShowMoves(m_gridSkill, _lstSkillId);

    private void OnBtnToReplaceSkill(int index)
    {
        _idx = index;
        WindowPopupBase.F_Create<JxUISkillStudyWindow>(
            new WP_StudySkillData
            {
                v_Card = new Card { cardId = _cardId },
                v_isPetComment = true,
            }
        );
    }

    private void OnReplaceSkill(int skillId)
    {
        // With two moves in the list, index 0 or 1 replaces one, while 2 or 3 adds a third, so the
        // list never has gaps.
        if (_idx < _lstSkillId.Count)
            _lstSkillId[_idx] = skillId;
        else
            _lstSkillId.Add(skillId);
        ShowSkill();
    }

    private void OnClickEquip() =>
        JxChooseEquipmentWindow.Create(
            JxChooseEquipmentWindow.EquipmentType.E_Perpetual,
            null,
            null,
            null,
            isPetComment: true
        );

    private void OnReplaceEquip(int itemId)
    {
        _equipId = itemId;
        m_equipSlot.Create(itemId);
    }

    private void OnClickCommentPet()
    {
        if (_equipId == 0)
        {
            JxPopupWindow.ShowText("PET_COMMENT_EQUIP_NO_NULL");
            return;
        }
        var request = new CommentCardCS
        {
            cardId = _cardId,
            describe = m_uiInput.Text,
            carryId = _equipId,
        };
        request.skills.AddRange(_lstSkillId);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_COMMENT_PET_1491, request);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_COMMENT_PET_1491 && msg.Accept())
            ClosePanel();
    }

    private void ClosePanel() => Object.Destroy();
}
