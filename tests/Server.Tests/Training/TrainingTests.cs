/*
 * Tests the training of creatures: moves, effort, perks, and the items that lessons use up and
 * battles yield. The test framework makes a new instance for each case, so each starts with its
 * own server, a well-stocked player and that player's first creature. Teach builds the request for
 * a lesson, and Count reads the inventory on the server, so that item tests can compare the
 * numbers before and after.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Training;

public sealed class TrainingTests : IDisposable
{
    private const int ProtectSlate = 100100001;
    private const int HealthPractice = 100000021;

    private readonly TestServer _host = new();
    private readonly TestClient _client;
    /// <summary>
    /// Set by the callback in the constructor, which the compiler cannot follow, hence the null!.
    /// </summary>
    private Card _card = null!;

    public TrainingTests()
    {
        _client = _host.Join(PreparedSave.WellStocked);
        _host.Server.Edit(_client.PlayerId, player => _card = player.Get<Roster>().All[0]);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Requests_that_the_windows_would_not_send_are_refused()
    {
        // The known move is given up in lessons that should fail for another reason. The effort
        // cases differ in their rule: -5 is no valid amount, while int.MaxValue is more than the
        // creature can still take.
        var (id, known) = (_card.id, _card.skills[0].skillId);
        (ProtocolId Id, object Request, string Reason)[] cases =
        [
            (E_STUDY_SKILL_1423, Teach(SkillId.Overheat, known), "at level"),
            (E_STUDY_SKILL_1423, Teach(SkillId.VineWhip, known), "cannot learn"),
            (E_STUDY_SKILL_1423, Teach(SkillId.Protect, 0), "to forget"),
            (
                E_SORT_SKILL_1425,
                new SwapSkillOrderCS { cardId = id, skillId = { known, known, known, known } },
                "not its moves"
            ),
            (
                E_EFFORT_VALUE_ADD_1451,
                new AddBaseStatCS
                {
                    cardId = id,
                    add =
                    {
                        new() { abilityType = 1, value = -5 },
                    },
                },
                "valid amount"
            ),
            (
                E_EFFORT_VALUE_ADD_1451,
                new AddBaseStatCS
                {
                    cardId = id,
                    add =
                    {
                        new() { abilityType = 1, value = int.MaxValue },
                    },
                },
                "no more effort"
            ),
            (
                E_CHARACTER_RESET_1410,
                new CardResetIndividualAbilityCS { cardId = id, lockAttrs = { 1, 2, 3, 4, 5, 6 } },
                "Unlock"
            ),
            (E_RESTORE_ABILITY_1427, new RestoreIndividualAbilitiesCS { cardId = id }, "No copy"),
            (E_Z_SKILL_CHOOSEBUFF_22015, new ZSkillChooseBuffCS { petId = id, skillGrade = 3 }, "no perk"),
            (E_PROMOTE_DATA_22003, new TalentsCS { skillId = 1002 }, "locked"),
            (E_PET_EXCHANGE_220031, new TalentPetExchangeCS { usingCardPIds = { id } }, "team"),
        ];
        // Checks the words of the reason too, so a request refused on other grounds fails the
        // test. The cases share one player.
        Assert.All(cases, test => Assert.Contains(test.Reason, _client.Refused(test.Id, test.Request)));
    }

    /// <summary>
    /// Protect is taught twice. Unstudied, that takes two slates; studied, only the study itself
    /// takes one and both lessons are free.
    /// </summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void Each_lesson_uses_up_a_slate_unless_it_has_been_studied(bool isStudied, int spent)
    {
        var before = Count(ProtectSlate);
        if (isStudied)
            _client.Send(E_MACHINESTUDY_USE_ITEM_1435, new TechnicalMachineUseItemCS { itemId = ProtectSlate });
        _client.Send(E_STUDY_SKILL_1423, Teach(SkillId.Protect, _card.skills[0].skillId));
        // Replaces Protect with another move, so that it can be learned a second time.
        _client.Send(E_STUDY_SKILL_1423, Teach(SkillId.Tackle, (int)SkillId.Protect));
        _client.Send(E_STUDY_SKILL_1423, Teach(SkillId.Protect, (int)SkillId.Tackle));
        Assert.Equal(before - spent, Count(ProtectSlate));
    }

    /// <summary>
    /// Both enemies have level 60, so only the species can account for 1 item against 3.
    /// </summary>
    [Theory]
    [InlineData(170100001, 1)]
    [InlineData(170100003, 3)]
    public void A_defeated_creature_trains_by_its_species_whatever_its_level(int species, int practice)
    {
        int before = Count(HealthPractice);
        var enemy = new Enemy { petId = species, level = 60 };
        // Raises the event of a won battle directly, so no fight has to be played.
        _host.Server.Edit(_client.PlayerId, player => player.Raise(new BattleWon(null, 0, [enemy], [_card], 3)));
        Assert.Equal(before + practice, Count(HealthPractice));
    }

    /// <summary>
    /// A forgotten move of 0 names none, which the server refuses when one has to go.
    /// </summary>
    private CardStudySkillCS Teach(SkillId move, int forgotten) =>
        new()
        {
            cardId = _card.id,
            studySkillId = (int)move,
            replaceSkillId = forgotten,
        };

    /// <summary>
    /// Reads the server's own state and sends no request, so counting leaves the client's last
    /// reply alone.
    /// </summary>
    private int Count(int item)
    {
        var count = 0;
        _host.Server.Edit(_client.PlayerId, player => count = player.Get<Inventory>().Count(item));
        return count;
    }
}
