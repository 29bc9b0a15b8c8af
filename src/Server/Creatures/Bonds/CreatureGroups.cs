/*
 * Keeps the player's open groups, whose members lend stat shares to creatures of a matching
 * element. OpenDue adds groups that have become due, with empty places, at login and when the
 * player levels up or finishes a task. Fill replaces a lineup and Dismiss empties a place, and
 * both then have UpdateLevels rework the levels that Strengthen reads when a creature's bonuses
 * are gathered. Changes to the lineups only set a flag, and Flush sends the whole list once for
 * it.
 */
namespace Fernreach.Server.Creatures.Bonds;

public sealed class CreatureGroup
{
    /// <summary>Instance ids by place; 0 for an empty one.</summary>
    public List<long> Members { get; set; } = [];
    public int Level { get; set; }
}

public sealed class CreatureGroupsState() : SavedState("creaturegroups")
{
    /// <summary>The groups that are open, by id.</summary>
    public Dictionary<int, CreatureGroup> Groups { get; set; } = [];
}

/// <summary>Lineups of creatures that stay at home and strengthen the others.</summary>
public sealed class CreatureGroups : Feature<CreatureGroupsState>
{
    private bool _changed;

    private JxPropertyInfo Table => Tables.Property;
    private Roster Roster => Get<Roster>();

    public bool IsMember(long id) => State.Groups.Values.Any(group => group.Members.Contains(id));

    public override void Flush()
    {
        if (!_changed)
            return;
        _changed = false;
        GroupsInfoSC message = new();
        foreach (var (id, group) in State.Groups)
            message.groups.Add(new() { groupId = id, info = string.Join(',', group.Members) });
        Push(ProtocolId.E_FETTERS_MSG_1741, message);
    }

    [AtLogin(LoginPhase.Teams)]
    private void SendAll()
    {
        OpenDue();
        // Set even when OpenDue has opened nothing, as Flush would otherwise send no list at
        // login.
        _changed = true;
        Flush();
    }

    [Handles(ProtocolId.E_FETTERS_MSG_1742)]
    private void Fill(UpdateGroupCS request)
    {
        if (Table.Group(request.groupId) is not { } row || !State.Groups.TryGetValue(row.m_groupId, out var group))
            throw new Refusal("That group is not open yet.");
        var (ids, species) = (FormationText.Read(request.info), Table.SpeciesOf(row));
        Require(ids.Count == species.Length, $"That group has {species.Length} places.");
        // IsMember reads this live list. Cleared first, it no longer counts those who stay on from
        // the old lineup as members, while an id added earlier in the loop already counts.
        group.Members.Clear();
        foreach (var (id, speciesId) in ids.Zip(species))
        {
            if (id != 0)
                Admit(Roster.Free(id, CreatureUse.Group), speciesId, row);
            group.Members.Add(id);
        }
        _changed = true;
        UpdateLevels();
    }

    private void Admit(Card card, int speciesId, JxRbGroupData group)
    {
        Require(
            Roster.Species(card.cardId).IsOf(speciesId),
            $"That place is for a {Roster.Species(speciesId).m_name}."
        );
        // A group without this condition gives null, which differs from false, so the creature is
        // admitted.
        Require(
            Table.ConditionOf(group, 1)?.IsMetBy(card) != false,
            "That creature needs more quality or stars first."
        );
    }

    [Listens]
    private void Strengthen(GatheringBonuses bonuses)
    {
        foreach (var (id, group) in State.Groups.Where(entry => entry.Value.Level > 0))
        {
            // A saved group whose row has left the tables is passed over and gives nothing.
            if (Table.Group(id) is not { m_elementEffect: var element } row)
                continue;
            if (element != JxRbGroupData.EveryElement && !Roster.Species(bonuses.Card.cardId).HasElement(element))
                continue;
            foreach (var (stat, share) in Table.BonusOf(row, group.Level)?.Shares() ?? [])
                bonuses.AddShare(stat, share);
        }
    }

    [Listens]
    private void OnLevelled(PlayerLevelled _) => OpenDue();

    [Listens]
    private void OnTaskFinished(TaskFinished _) => OpenDue();

    [Listens]
    private void OnQualityRaised(CreatureQualityRaised _) => UpdateLevels();

    [Listens]
    private void OnStarRaised(CreatureStarRaised _) => UpdateLevels();

    [Listens]
    private void OnEvolved(CreatureEvolved evolved) => Dismiss(evolved.Card);

    [Listens]
    private void OnRemoved(CreatureRemoved removed) => Dismiss(removed.Card);

    [Listens]
    private void Answer(CreatureWanted wanted)
    {
        if (IsMember(wanted.Card.id))
            wanted.Hold(CreatureDuty.Group, "is in a group. Take it out under Research first.");
    }

    private void OpenDue()
    {
        if (Get<Profile>().State.Level < Get<Levels>().OpeningLevel(SystemType.E_FETTER))
            return;
        foreach (var row in Table.m_RbGroupList.Where(row => !State.Groups.ContainsKey(row.m_groupId) && IsDue(row)))
        {
            // One zero for each species of the row, so a group of three starts as 0,0,0. Its level
            // stays 0 until UpdateLevels runs.
            State.Groups[row.m_groupId] = new() { Members = [.. new long[Table.SpeciesOf(row).Length]] };
            _changed = true;
        }
    }

    /// <summary>
    /// A group without an unlock row is due at once, and a condition of an unknown type never is.
    /// With a need of 20 creatures, 19 are too few and 20 will do.
    /// </summary>
    private bool IsDue(JxRbGroupData group) =>
        Table.UnlockOf(group) is not { m_conditionArgs_1: var need } unlock
        || (GroupUnlock)unlock.m_conditionType_1 switch
        {
            GroupUnlock.PlayerLevel => Get<Profile>().State.Level >= need,
            GroupUnlock.CreatureCount => Roster.All.Count >= need,
            GroupUnlock.Task => Get<TaskLog>().State.Finished.Contains(need),
            _ => false,
        };

    private void Dismiss(Card card)
    {
        if (State.Groups.Values.FirstOrDefault(group => group.Members.Contains(card.id)) is not { } left)
            return;
        // The place is zeroed and not removed, because places are matched to species by position:
        // 7,9,4 without 9 becomes 7,0,4, and 4 keeps its place.
        left.Members[left.Members.IndexOf(card.id)] = 0;
        _changed = true;
        UpdateLevels();
    }

    /// <summary>
    /// Leaves the flag alone, since the message carries ids and no levels. The roster is told only
    /// when a level differs from the stored one.
    /// </summary>
    private void UpdateLevels()
    {
        foreach (var (id, group) in State.Groups)
        {
            int level = Table.Group(id) is { } row ? Table.GroupLevel(row, group.Members.ConvertAll(Roster.Find)) : 0;
            if (level != group.Level)
                Roster.EditAll();
            group.Level = level;
        }
    }
}
