namespace Fernreach.Harness;

/// <summary>The ways into the lure, breeding and shared nests, and the creatures for them.</summary>
public static class BreedingSteps
{
    public const int Tuftle = 170100010,
        Dormo = 170100012;
    public const int Male = 1,
        Female = 2;

    /// <summary>The first route's patch of open grass.</summary>
    public const int OpenPatch = 110810002;

    /// <summary>A stored creature with the same talent in every stat.</summary>
    public static Card Parent(this Player player, int species, int sex, int talent = 10)
    {
        var card = player.Get<Roster>().Roll(species, level: 20);
        card.gender = sex;
        card.individualAbility.ForEach(entry => entry.value = talent);
        player.Get<Roster>().Add(card, present: false);
        player.Get<Formations>().Withdraw(card.id);
        return card;
    }

    public static void LayEgg(this Player player, int species = Tuftle) =>
        player
            .Get<Incubator>()
            .Breed(new() { maleId = player.Parent(species, Male).id, femaleId = player.Parent(species, Female).id });

    /// <summary>Leaves only the team, so that a chooser lists nothing but what a journey adds.</summary>
    public static void EmptyStorage(this Player player)
    {
        foreach (var card in player.Get<Roster>().All.Except(player.Get<Formations>().Members()).ToList())
            player.Get<Roster>().Remove(card);
    }

    /// <summary>Starts afresh beside the open patch, outside its grass.</summary>
    public static Game BesideOpenPatch(this Game game)
    {
        game.Edit(player =>
        {
            var tables = game.Server.Dispatcher.Tables;
            player
                .Get<Whereabouts>()
                .MoveTo(tables.Scene.m_GrassInfoList.First(patch => patch.m_grassId == OpenPatch).m_belongCheckPoint);
        });
        game.Restart().OnFoot();
        var grass = game.Read(() => JxSceneMgr.Instance!.GetGrassArea(OpenPatch)!.Get<Collider>()!.Bounds.Max);
        return game.PlaceAt(grass with { X = grass.X + 2, Y = 0 }).WaitFor("Catch_0");
    }

    /// <summary>The lure's own button shows only by grass that is not open.</summary>
    public static Game OpenLure(this Game game) => game.Run(JxInscenseWin.Create).WaitFor("insItem0");

    public static Game BurnIncense(this Game game) =>
        game.Click("OneMeetBtn").Click("WastageWindow_UIRoot/Confirm").WaitFor("insPet7").Pass(0.5f);

    public static Game ChooseParents(this Game game) =>
        game.Click("Father/AddPet").Click("Chooser/Confirm").Click("Mother/AddPet").Click("Chooser/Confirm");

    public static Game OpenIncubator(this Game game) =>
        game.Run(JxCharacterWindow.CreateForComputer).Click("HatchBtn").Pass(0.5f);

    public static Game OpenNests(this Game game) => game.OpenResearch("Nests");

    /// <summary>In the popup that publishes or applies: the first candidate that is on no team.</summary>
    public static Game CommitStoredCreature(this Game game)
    {
        string candidate = game.Read(() =>
            Scene
                .Find<JxHatchPetSelectPanel>()!
                .GetAllInChildren<jxOnePetHatchItem>()
                .First(icon =>
                    icon.Object.Name.StartsWith("Candidate", StringComparison.Ordinal)
                    && !JxTeamsData.SharedInstance.IsInFormation(icon.GetId())
                )
                .Object.Name
        );
        return game.Click(candidate).Click("JxHatchPetSelectPanel/ConfirmButton").Settle();
    }

    public static Game OfferCreature(this Game game) =>
        game.Click("AddHatchButton").Pass(0.5f).CommitStoredCreature().WaitFor("Waiting for a partner");

    public static Game AwaitApplicant(this Game game) =>
        game.Click("HatchHomeButton").Click("ApplicationToggle").WaitFor("AgreeButton", 90);
}
