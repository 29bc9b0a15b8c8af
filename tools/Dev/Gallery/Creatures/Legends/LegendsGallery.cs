namespace Fernreach.Dev.Gallery.Creatures.Legends;

public static class LegendsGallery
{
    private const int Umbrax = 170100150,
        Aurelume = 170100013;

    /// <summary>Each entry puts its creature before the others.</summary>
    private const string Team = "TeamPanel/TreamIcon/",
        TeamStrip = "PveRbCardStatePanel/";

    /// <summary>On the creature's page, the button to its research has a dot.</summary>
    [Shown(OwnDeeds = [Team, TeamStrip])]
    public static void Page(Game game) => Studied(game).Run(() => JxCharacterWindow.Create());

    /// <summary>One quest of each state, with the one that pays chosen.</summary>
    [Shown(OwnDeeds = [Team, TeamStrip])]
    public static void Research(Game game) => Opened(Studied(game));

    [Shown(OwnDeeds = [Team, TeamStrip])]
    public static void Collected(Game game) => Opened(Studied(game)).Click("101");

    [Shown(OwnDeeds = [Team, TeamStrip])]
    public static void Locked(Game game) => Opened(Studied(game)).Click("104");

    [Shown(Seconds = 2, OwnDeeds = [Team, TeamStrip])]
    public static void Reward(Game game) => Opened(Studied(game)).Click("Collect");

    /// <summary>What its research has brought so far is there to be added to its base stats.</summary>
    [Shown(OwnDeeds = [Team, TeamStrip])]
    public static void Points(Game game) => Opened(Studied(game)).Click("LegendWindow/BaseStats").Click("HP/Plus");

    /// <summary>Aurelume as it is when it has just been caught.</summary>
    [Shown(OwnDeeds = [Team, TeamStrip])]
    public static void Begun(Game game) => Opened(Lead(game, Aurelume, 32));

    private static Game Opened(Game game) => game.Run(() => JxCharacterWindow.Create()).Click("Legend");

    private static Game Studied(Game game) =>
        Lead(
            game,
            Umbrax,
            45,
            (LegendQuestState.Done, 4),
            (LegendQuestState.RewardWaiting, 10),
            (LegendQuestState.InProgress, 1)
        );

    private static Game Lead(Game game, int species, int level, params (LegendQuestState State, int Process)[] quests)
    {
        game.Edit(player =>
        {
            var roster = player.Get<Roster>();
            var card = roster.All.FirstOrDefault(card => card.cardId == species)
                ?? roster.Grant(species, level, present: false);
            foreach (var (quest, (state, process)) in card.legendQuest.Zip(quests))
                (quest.questStatu, quest.process) = ((int)state, process);
            var others = player.Get<Formations>().Members().Select(member => member.id).Where(id => id != card.id);
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [card.id, .. others.Take(5)]);
        });
        return game.Restart();
    }
}
