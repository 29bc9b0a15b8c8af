/*
 * Decides what a team should buy or learn next, and asks the running client to do it.
 * LookAfterTeam first spends stars on the board and then goes card by card through a move, the
 * upgrades and an item to hold. Each decision reads the tables and the client's state, and each
 * request goes through Ask, which waits until the client is idle before the next decision is made.
 * The remaining steps of the board and the stars spent on them live as long as the object, so one
 * instance has to serve a whole playthrough.
 */
namespace Fernreach.Harness.Newcomers;

/// <summary>Spends what a team has earned as a sensible keeper does: on stronger moves, quality and stars.</summary>
internal sealed class TeamCare(Game game, GameTables tables)
{
    /// <summary>How much stronger a move must be for it to take another's place.</summary>
    private const float WorthTheTrouble = 1.2f;
    private const float OwnElementBonus = 1.5f;

    /// <summary>A second move of one element answers no further foe.</summary>
    private const float SecondOfAnElement = 0.5f;

    /// <summary>The steps of the star board in their order, each with its price.</summary>
    private readonly Queue<(JxLocalCoorDinatesInfo Node, int Stars)> _board = new(
        from node in tables.Scene.m_InstanceCoordinatesList
        from level in tables.Scene.m_CoordinatesInfoList
        where level.m_NodeAttributeId == node.m_NodeAttributeId && level.m_Cost > 0
        select (node, level.m_Cost)
    );
    /// <summary>
    /// Sum of the prices of the steps taken so far. It is compared with the total of stars earned,
    /// not with a balance, so it must never be reset while the queue lives on.
    /// </summary>
    private int _starsSpent;

    /// <returns>How many things were done.</returns>
    public int LookAfterTeam() => SpendStars() + game.Team().Sum(card => Teach(card) + Raise(card) + Equip(card));

    /// <summary>One press spends them all.</summary>
    private int SpendStars()
    {
        var (stars, before) = (0, _starsSpent);
        int keeper = game.Read(() => JxPlayer.sharedInstance.GetId());
        game.Server.Edit(keeper, player => stars = player.Get<StageProgress>().TotalStars);
        // Steps are taken strictly in order, and one that is too dear stays at the head for a
        // later call. With prices of 2, 3 and 4 and 6 stars, the first two are taken (5 spent),
        // and the third waits until the total reaches 9.
        while (_board.TryPeek(out var step) && _starsSpent + step.Stars <= stars)
        {
            _starsSpent += _board.Dequeue().Stars;
            var (area, node) = (step.Node.m_Id, step.Node.m_NodeId);
            Ask(() =>
                HttpMgr.HttpCmdWaitingRequest(
                    ProtocolId.E_CHECK_POINT_CHALLENGE_LEVELUP_1215,
                    new CheckPointChallengeUpLevelCS { coordinatesId = area, nodeId = node }
                )
            );
        }
        // However many steps were taken, they count as one thing done.
        return _starsSpent > before ? 1 : 0;
    }

    /// <summary>
    /// Requests at most one move for each call: the one whose worth exceeds that of the move it
    /// replaces by the most.
    /// </summary>
    private int Teach(Card card)
    {
        var species = tables.Species(card.cardId)!;
        // A move that is learnt but not in use is left out, so it takes up no place here and can
        // still be chosen.
        var known = card.skills.Where(move => move.@using).Select(move => move.skillId).ToList();
        var (best, worst) = (0, 0);
        // The least gain that counts. It also keeps out moves that are worth nothing.
        var gain = 1f;
        foreach (var row in tables.Pets.LevelMoves(species))
            if (row.m_demandLevel <= card.level && !known.Contains(row.m_skillId))
                foreach (int old in known.Count < JxLocalCharacterList.MaxMoves ? [0] : known)
                {
                    // The move that may go is left out for both figures, so a newcomer of the same
                    // element is not marked down because of the move it replaces.
                    var others = known.Where(move => move != old);
                    float was = Worth(species, others, old),
                        becomes = Worth(species, others, row.m_skillId);
                    // Both the ratio and the difference must be large enough. Against a worth of
                    // 100, a move of 115 fails since it is not above 120, while one of 130 passes
                    // with a gain of 30. On a tie the pair found first stays.
                    if (becomes > was * WorthTheTrouble && becomes - was > gain)
                        (gain, best, worst) = (becomes - was, row.m_skillId, old);
                }
        if (best == 0)
            return 0;
        long id = card.id;
        Ask(() =>
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_STUDY_SKILL_1423,
                new CardStudySkillCS
                {
                    cardId = id,
                    studySkillId = best,
                    replaceSkillId = worst,
                }
            )
        );
        return 1;
    }

    /// <summary>
    /// Tries quality and stars independently of each other, so the result is 0, 1 or 2.
    /// </summary>
    private int Raise(Card card)
    {
        var species = tables.Species(card.cardId)!;
        long id = card.id;
        int steps = 0;
        // Without a next step in the table nothing is asked. A step with an empty item list needs
        // only the level.
        if (
            tables.Pets.QualityStep(species, card.quality) is { } better
            && card.level >= better.m_needLv
            && better.m_itemList.TrueForAll(item => game.Held(item.m_itemId) >= item.m_itemAmount)
        )
        {
            Ask(() =>
                HttpMgr.HttpCmdWaitingRequest(
                    ProtocolId.E_CHARACTER_UPGRADE_QUALITY_1404,
                    new CardUpQualityCS { cardId = id }
                )
            );
            steps++;
        }
        // Comes after the wait for the quality request, so the items are counted again and not
        // taken from an earlier look. Here the awakening level decides, not the card's level.
        if (
            tables.Pets.StarStep(species, card.star) is { } brighter
            && card.awakenLevel >= brighter.m_needSpeLv
            && brighter.m_itemList.TrueForAll(item => game.Held(item.m_itemId) >= item.m_amount)
        )
        {
            Ask(() =>
                HttpMgr.HttpCmdWaitingRequest(
                    ProtocolId.E_CHARACTER_UPGRADE_STAR_1405,
                    new CardUpStarCS { cardId = id }
                )
            );
            steps++;
        }
        return steps;
    }

    /// <summary>Whoever holds nothing gets something that has been found.</summary>
    private int Equip(Card card)
    {
        const int Hand = 1;
        // Takes the first stack of battle equipment in the list, without comparing what the items
        // do. Items without a local entry do not match, and 0 means that none was found.
        int found = game.Read(() =>
            JxItemDataMgr
                .SharedInstance.GetListedStacks()
                .Find(stack =>
                    JxItemDataMgr.SharedInstance.GetLocalItemInfo(stack.itemId)?.Kind == ItemType.E_BATTLE_EQUIPMENT
                )
                ?.itemId
            ?? 0
        );
        if (found == 0 || card.equipments.Exists(held => held.pos == Hand))
            return 0;
        long id = card.id;
        Ask(() =>
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_EQUIP_1411,
                new PutOnEquipmentCS
                {
                    cardId = id,
                    itemId = found,
                    pos = Hand,
                }
            )
        );
        return 1;
    }

    private void Ask(Action request) => game.Run(request).WaitFor(() => !HttpMgr.IsBusy);

    /// <summary>
    /// Estimates a move's damage for this species as power times hit rate, adjusted for its stats,
    /// its elements and the other moves.
    /// </summary>
    private float Worth(JxLocalCharacterInfo species, IEnumerable<int> others, int moveId)
    {
        if (
            tables.Move(moveId) is not { } move
            || move.m_classType == (int)ClassType.E_STATUS
            || MoveFamilies.NeedsAnOpening((SkillId)moveId)
            || MoveFamilies.IsSacrifice((SkillId)moveId)
        )
            return 0;
        // A hit rate of zero or less leaves the power as it is.
        float worth = move.m_power * (move.m_hitRate > 0 ? move.m_hitRate : 1);
        // Scales by the stat that the move uses against the better of the two. With 60 physical
        // and 120 magical, a physical move keeps half its worth and a magical one all of it.
        if (species.m_abilityInfo is { } stats)
            worth *=
                (move.m_classType == (int)ClassType.E_PHYSICAL ? stats.m_physicalDmg : stats.m_magicalDmg)
                / (float)Math.Max(stats.m_physicalDmg, stats.m_magicalDmg);
        if (move.m_elementType == species.m_elementType1 || move.m_elementType == species.m_elementType2)
            worth *= OwnElementBonus;
        // Compares bare power, and equal power is enough. A move of power 60 with a hit rate of 1
        // and the species' own element is worth 90, but 45 beside one of power 80 of that element.
        return others.Any(other =>
            tables.Move(other) is { } rival
            && rival.m_elementType == move.m_elementType
            && rival.m_power >= move.m_power
        )
            ? worth * SecondOfAnElement
            : worth;
    }
}
