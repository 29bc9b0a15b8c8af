/*
 * Draws in two passes: SetRightDownIconUI lays out samples by species, then SetRightDownUI puts
 * the members over them. A click on an empty place opens the chooser, whose candidates set
 * m_selectPetId, and its Yes button hands that id to SendPlace. A candidate that is still on a
 * team takes a detour: its id waits in _leavingId until OnUpdate sees the hub's flag. Nothing
 * changes in the lineup until the server accepts the list, as OnFettersResp stores it only then.
 */
namespace Fernreach.Client.Creatures.Bonds;

// The places of the shown group, and the chooser that fills them.
public partial class JxFettersRun
{
    /// <summary>The places of the largest group only fit when they are drawn smaller.</summary>
    private const int WidestRow = 4;
    private const float TightScale = 0.84f;

    [Bound]
    public Grid m_lineup = null!;

    [Bound]
    public List<GroupPlace> m_places = [];

    /// <summary>The selected place, from 1.</summary>
    private int m_pos = 1;
    /// <summary>
    /// May refer to a chooser that has already been destroyed, so its users go through OrNull.
    /// </summary>
    private SceneObject? _chooser;
    /// <summary>
    /// 0 while nothing is chosen, in which case the Yes button only closes the chooser.
    /// </summary>
    private long m_selectPetId;

    /// <summary>The candidate that is being taken off its teams, to be chosen then.</summary>
    private long _leavingId;

    /// <summary>
    /// Empty when no group is shown, so the loops over it draw nothing.
    /// </summary>
    private int[] Species => Table.Group(m_nowGrounpId) is { } group ? Table.SpeciesOf(group) : [];
    private Card? Selected => MembersOf(GetGroup(m_nowGrounpId)).ElementAtOrDefault(m_pos - 1);

    protected override void OnUpdate()
    {
        if (!Hub.m_downPet)
            return;
        // Lowered at once, so that one signal is handled in one frame only.
        Hub.m_downPet = false;
        // The creature is looked up and tested anew, since it may be gone or still be held by a
        // duty. Whatever the outcome, the waiting id is dropped afterwards, so a later signal
        // can't choose it.
        if (Store.GetPbCard(_leavingId) is { } card && CreatureDuties.IsFree(card, CreatureUse.Group))
            Choose(_leavingId);
        _leavingId = 0;
    }

    private void SetRightDownIconUI(int groupId)
    {
        // The condition is that of the viewed level, so the stars on the samples change with the
        // arrows.
        var (need, species) = (Table.ConditionOf(Table.Group(groupId), m_nowGrounpLv), Species);
        foreach (var (index, place) in m_places.Index())
        {
            place.SetActive(index < species.Length);
            if (index < species.Length)
                place.ShowSample(species[index], need?.m_starNeed ?? 0);
        }
        m_lineup.Object.LocalScale = new(species.Length > WidestRow ? TightScale : 1);
        m_lineup.Arrange();
    }

    private void SetRightDownUI(int groupId)
    {
        var (members, species) = (MembersOf(GetGroup(groupId)), Species);
        // Needs at least as many entries in m_places as the group has species, because the index
        // is used unchecked.
        foreach (var (index, speciesId) in species.Index())
        {
            var member = members.ElementAtOrDefault(index);
            // A member that doesn't match the species of its place is taken out on the server and
            // the drawing stops there. The accepted reply leads to a refresh that comes back here,
            // so several mismatches are cleared one after the other.
            if (member != null && !JxCharacterDataMgr.IsOf(member, speciesId))
            {
                SendPlace(index + 1, 0);
                return;
            }
            m_places[index].ShowMember(member, isSelected: index + 1 == m_pos);
        }
    }

    private void SendPlace(int position, long cardId)
    {
        // The server gets the whole list, not just the change: with members 11, none and 13,
        // putting 25 in place 2 sends "11,25,13", and clearing place 1 sends "0,0,13". The text
        // stays in the info field because OnFettersResp stores it from there.
        var members = MembersOf(GetGroup(m_nowGrounpId));
        info = string.Join(',', members.Select((card, index) => index + 1 == position ? cardId : card?.id ?? 0));
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_FETTERS_MSG_1742,
            new UpdateGroupCS { groupId = m_nowGrounpId, info = info }
        );
    }

    private void OnClickRightIconBtn(int position)
    {
        // Set before the redraw, since both the highlight and Selected read it.
        m_pos = position;
        SetRightDownUI(m_nowGrounpId);
        if (Selected == null)
            OpenChooser(Species[position - 1]);
    }

    private void OpenChooser(int speciesId)
    {
        // Removes a chooser that is still open, so that two don't overlap.
        OnClickUpElfNoBtn();
        m_selectPetId = 0;
        var chooser = _chooser = JxUISystem.Instance.GetResourcesObj("JxFettersUpElf", null)!;
        chooser.Child("CloseButton").OnClick(OnClickUpElfNoBtn);
        chooser.Child("Body/Btn/NoBtn").OnClick(OnClickUpElfNoBtn);
        chooser.Child("Body/Btn/YesBtn").OnClick(OnClickUpElfYesBtn);
        chooser.Child<Label>("Body/Tip/Tip2/Label").Text = Localization.Format(
            "GROUP_NO_CANDIDATE",
            Store.GetLocalCharacter(speciesId)?.m_name
        );
        // Handed over as a callback so that the list can be drawn again while the chooser is open.
        // ShowCandidates therefore clears the grid and restores the choice.
        chooser.Child<ScrollView>("Body/List").DrawFromStores(() => ShowCandidates(chooser, speciesId));
    }

    private void ShowCandidates(SceneObject chooser, int speciesId)
    {
        var grid = chooser.Child<Grid>("Body/List/Grid");
        var candidates = Store.GetCardsOfSpecies(speciesId).FindAll(IsCandidate);
        chooser.Child("Body/Tip/Tip2").SetActive(candidates.Count == 0);
        grid.Object.DestroyChildren();
        foreach (var card in candidates)
        {
            var slot = grid.AddRow(chooser.Child("Body/Candidate"), $"{card.id}").Require<JxUICharacterBaseSlot>();
            slot.F_SetMode(card, OnClickUpElfBtn);
            slot.HideNameLabel(true);
            var duty = CreatureDuties.HeldBy(card, CreatureUse.Group);
            slot.Object.Child("Formation").SetActive(duty != null);
            // Creatures with a group duty were filtered out by IsCandidate, so they don't reach
            // the default text. Without a duty the label is hidden and its text doesn't matter.
            slot.Object.Child<Label>("Formation/Label").Text = Localization.Get(
                duty switch
                {
                    CreatureDuty.Mission => "GROUP_ON_MISSION",
                    CreatureDuty.Nest => "GROUP_IN_NEST",
                    _ => "GROUP_ON_TEAM",
                }
            );
        }
        // Keeps the choice across a redraw only if the creature is still listed; otherwise Yes
        // could send one that no longer qualifies.
        Choose(candidates.Exists(card => card.id == m_selectPetId) ? m_selectPetId : 0);
    }

    /// <summary>
    /// Creatures on a team, a mission or in a nest stay in the list with a label, and
    /// OnClickUpElfBtn deals with them. Quality and stars are measured against level 1, whichever
    /// level is viewed.
    /// </summary>
    private bool IsCandidate(Card card) =>
        !JxCharacterDataMgr.IsImprMat(card)
        && CreatureDuties.HeldBy(card, CreatureUse.Group) != CreatureDuty.Group
        && card.quality >= GetMinQuality(m_nowGrounpId)
        && card.star >= GetMinStar(m_nowGrounpId);

    private void OnClickUpElfBtn(JxUICharacterBaseSlot candidate)
    {
        var card = candidate.GetCardInfo()!;
        if (CreatureDuties.IsFree(card, CreatureUse.Group))
        {
            Choose(card.id);
            return;
        }
        // Anything but a team in the way is final and only explained. Past this point a team is
        // the sole obstacle, so the player is offered to take the creature off it.
        if (!CreatureDuties.IsFreeOffTeam(card, CreatureUse.Group))
        {
            JxPopupWindow.ShowPopupWindow(CreatureDuties.WhyNot(card, CreatureUse.Group)!);
            return;
        }
        _leavingId = card.id;
        JxDownFormationWindow.Create(card);
    }

    private void Choose(long id)
    {
        m_selectPetId = id;
        foreach (var slot in _chooser.OrNull()?.Child("Body/List/Grid").GetAllInChildren<JxUICharacterBaseSlot>() ?? [])
            slot.SetSelectState(slot.GetItemSerId() == id);
    }

    private void OnClickUpElfNoBtn() => _chooser.OrNull()?.Destroy();

    private void OnClickUpElfYesBtn()
    {
        // Closing the chooser leaves m_selectPetId as it is, so it can still be read below.
        OnClickUpElfNoBtn();
        if (m_selectPetId != 0)
            SendPlace(m_pos, m_selectPetId);
    }

    /// <summary>
    /// Common guard of the three buttons below: act runs only with a creature in the selected
    /// place, otherwise the player gets a hint.
    /// </summary>
    private void WithSelected(Action<Card> act)
    {
        if (Selected is { } card)
            act(card);
        else
            JxPopupWindow.ShowText("ACTIVITY_TITLE_583");
    }

    private void OnClickLookBtn() => WithSelected(card => Hub.ShowElf(card, null));

    private void OnClickDownBtn() => WithSelected(_ => SendPlace(m_pos, 0));

    private void OnClickCultureBtn() => WithSelected(card => JxCharacterWindow.Create(card.id));
}
