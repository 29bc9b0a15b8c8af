/*
 * Edits a creature's moves in a local draft and sends them in one request after a confirmation.
 * SetNewPet fills the editor's own places and rebuilds the list of moves that can be learned.
 * Clicks in that list and the advice button go through ShowMoves, which replaces m_skillId and
 * redraws the places. The card itself is not written to here; a successful 251129 reply switches
 * the panel to its saved state.
 */
namespace Fernreach.Client.Modes.Balance;

/// <summary>Sets the four moves of a picked creature. They can be saved once in a run.</summary>
public sealed class JxJdlsChangeSkill : Component
{
    [Bound]
    private List<JxJdlsSkillItem> m_skillItem = [];

    [Bound]
    private SceneObject m_recallSkillItem = null!,
        m_saveSkillBtn = null!,
        m_hasSaveSkillBtn = null!;

    [Bound]
    private Button m_tuiJianSkillBtn = null!;

    [Bound]
    private Grid m_allSkilparent = null!;

    [Bound]
    private ScrollView m_scroll = null!;

    [Bound]
    private jxSkillInfoPanel m_skilInfo = null!;

    private readonly List<JxJdlsSkillItem> m_allSkillItemList = [];
    private Card m_showPet = null!;
    private int m_numChangePet,
        m_nowSkillNum;

    /// <summary>The moves as they have been edited so far.</summary>
    private List<int> m_skillId = [];

    private bool IsSaved => m_hasSaveSkillBtn.IsActive;

    private IEnumerable<int> Advised =>
        TableText.Numbers(JxCharacterDataMgr.SpeciesOf(m_showPet)?.m_recommendSkill ?? "").Take(m_skillItem.Count);

    public void SetNewPet(Card card, int num)
    {
        (m_showPet, m_numChangePet) = (card, num);
        ShowMoves(card.skills.Select(move => move.skillId));
        ShowSaved(card.select);

        m_allSkilparent.Object.DestroyChildren();
        m_allSkillItemList.Clear();
        int list = JxCharacterDataMgr.SpeciesOf(card)?.m_studySkillReference ?? 0;
        foreach (var row in JxCharacterDataMgr.SharedInstance.GetStudySkillList(list))
        {
            var entry = m_allSkilparent.AddCopy<JxJdlsSkillItem>(m_recallSkillItem);
            entry.Show(row.m_skillId);
            entry.OnClick(() => OnClickRightSkillBtn(entry));
            m_allSkillItemList.Add(entry);
        }
        m_allSkilparent.Arrange();
        m_scroll.ResetPosition();
        // Selecting the first place last keeps m_nowSkillNum from pointing at the place chosen for
        // the previous creature.
        OnClickSkill(0);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(OnNETWORKResp);

    private void OnNETWORKResp(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_JDLS_PVP_251129 && msg.Ok)
            ShowSaved(true);
    }

    private void ShowSaved(bool isSaved)
    {
        m_hasSaveSkillBtn.SetActive(isSaved);
        m_saveSkillBtn.IsActive = m_tuiJianSkillBtn.Object.IsActive = !isSaved;
    }

    private void ShowMoves(IEnumerable<int> moves)
    {
        // The spread builds a new list before the field is assigned, which matters because callers
        // pass lazy queries over the old m_skillId.
        m_skillId = [.. moves.Take(m_skillItem.Count)];
        foreach (var (place, entry) in m_skillItem.Index())
        {
            entry.SetActive(place < m_skillId.Count);
            if (place < m_skillId.Count)
                entry.Show(m_skillId[place]);
        }
        // The comparison depends on order: the advised moves in another order still leave the
        // advice on offer.
        m_tuiJianSkillBtn.AllowUnless(m_skillId.SequenceEqual(Advised) ? "DRAFT_ADVICE_TAKEN" : "");
    }

    private void Describe(JxJdlsSkillItem entry)
    {
        m_skilInfo.ShowSkillInfo(entry.m_skillInfo);
        // Only the list of learnable moves is compared, so describing one of the creature's own
        // places clears every mark in that list.
        m_allSkillItemList.ForEach(other => other.m_selectGo.SetActive(other == entry));
    }

    private void OnClickSkill(int place)
    {
        m_nowSkillNum = place;
        foreach (var (index, entry) in m_skillItem.Index())
            entry.m_selectGo.SetActive(index == place);
        Describe(m_skillItem[place]);
    }

    private void OnClickRightSkillBtn(JxJdlsSkillItem entry)
    {
        Describe(entry);
        // A saved set can still be read about, but the click ends here before it changes anything.
        if (IsSaved || entry.m_skillInfo is not { m_id: var id })
            return;
        if (m_skillId.Contains(id))
            JxPopupWindow.ShowText("ACTIVITY_TITLE_901");
        else if (m_skillId.Count < m_skillItem.Count)
            ShowMoves(m_skillId.Append(id));
        else
            ShowMoves(m_skillId.Select((known, place) => place == m_nowSkillNum ? id : known));
    }

    private void OnClickTuiJianSkill() => ShowMoves(Advised);

    private void OnClickSaveSkill() =>
        JxQueryWindow.Ask("DRAFT_SAVE", Localization.Get("ACTIVITY_TITLE_899"), SaveSkill);

    private void SaveSkill()
    {
        // Only a full set is sent; with fewer moves no request goes out.
        if (m_skillId.Count == JxLocalCharacterList.MaxMoves)
            HttpMgr.HttpCmdRequest(
                ProtocolId.E_JDLS_PVP_251129,
                new SelectCardSkillCS { cardId = m_numChangePet, skills = string.Join(',', m_skillId) },
                needNetWait: true
            );
    }

    private void OnClickCloseSkill()
    {
        Object.SetActive(false);
        // JxJdlsPetLook listens for this and shows its sheet again.
        Messenger.Broadcast(JxMacro.CST_JDLS_SKILLCLOSE_BACK, true);
    }
}
