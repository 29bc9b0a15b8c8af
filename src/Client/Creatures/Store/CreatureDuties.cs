namespace Fernreach.Client.Creatures.Store;

/// <summary>
/// Whether a creature is free. Every chooser, list and mark goes by this, and the server refuses by the same
/// <see cref="DutyRules"/>.
/// </summary>
public static class CreatureDuties
{
    private static readonly CreatureDuty[] All = Enum.GetValues<CreatureDuty>();

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;
    private static JxTeamsData Teams => JxTeamsData.SharedInstance;
    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    /// <summary>The reason why a creature is not free for a use, which names it; null if it is free.</summary>
    public static string? WhyNot(Card card, CreatureUse use) =>
        HeldBy(card, use) is { } duty
            ? Localization.Format(
                KeyOf(duty, use),
                JxCharacterDataMgr.GetNameByCard(card),
                duty == CreatureDuty.Team ? Localization.Get($"TEAM_NAME_{(int?)Teams.TeamOf(card.id) ?? 0}") : null
            )
            : null;

    public static bool IsFree(Card card, CreatureUse use) => HeldBy(card, use) == null;

    /// <summary>For choosers that offer to take a creature off its teams.</summary>
    public static bool IsFreeOffTeam(Card card, CreatureUse use) => HeldBy(card, use) is null or CreatureDuty.Team;

    /// <summary>The first duty that stands in the way.</summary>
    public static CreatureDuty? HeldBy(Card card, CreatureUse use)
    {
        foreach (var duty in All)
        {
            if (duty.Forbids(use) && Holds(duty, Store.GetPbCard(card.id) ?? card))
                return duty;
        }
        return null;
    }

    private static bool Holds(CreatureDuty duty, Card card) =>
        duty switch
        {
            CreatureDuty.Locked => card.locked,
            CreatureDuty.Nest => card.inHatch,
            CreatureDuty.Group => Hub.GetPetIsFetters(card.id),
            CreatureDuty.Mission => Hub.m_sendCards.Contains(card.id),
            // The search and the match cover every chooser.
            CreatureDuty.Match => false,
            CreatureDuty.Team => Teams.TeamOf(card.id) != null || Store.IsAllFormationing(card),
            CreatureDuty.LastOfTeam => Teams.GetPveTeamHeroAmount() == 1 && Teams.IsInPveFormation(card.id),
            _ => throw new ArgumentOutOfRangeException(nameof(duty), duty, "The client does not know this duty."),
        };

    private static string KeyOf(CreatureDuty duty, CreatureUse use) =>
        duty switch
        {
            CreatureDuty.Locked => "Dont_DecomposeLocked_Tips",
            CreatureDuty.Nest => use == CreatureUse.Team ? "Dont_InTeam_Tips" : "Dont_DecomposeInHatch_Tips",
            CreatureDuty.Team => "Dont_DecomposeInFormat_Tips",
            _ => $"CREATURE_BUSY_{duty}",
        };
}
