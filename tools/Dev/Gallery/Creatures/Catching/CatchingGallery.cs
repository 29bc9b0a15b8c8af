namespace Fernreach.Dev.Gallery.Creatures.Catching;

public static class CatchingGallery
{
    [Shown]
    public static void UnlitLure(Game game) => game.BesideOpenPatch().OpenLure();

    [Shown]
    public static void Incense(Game game) => game.BesideOpenPatch().OpenLure().Click("OneMeetBtn");

    [Shown]
    public static void Lure(Game game) =>
        game.BesideOpenPatch()
            .OpenLure()
            .BurnIncense()
            .Click("insPet0")
            .Click("OneCatchBtn")
            .Pass(1)
            .Click("AllSelect");

    [Shown]
    public static void BesidePatch(Game game) => game.BesideOpenPatch();

    [Shown]
    public static void BesidePatchWithoutPass(Game game)
    {
        game.Edit(player => player.Get<MonthCards>().State.Ends.Clear());
        game.BesideOpenPatch();
    }

    [Shown(Seconds = 2)]
    public static void QuickCatch(Game game) => game.BesideOpenPatch().Click("Catch_0");

    [Shown]
    public static void ClearPatch(Game game) => game.BesideOpenPatch().Click("Catch_1");

    [Shown(Seconds = 2)]
    public static void PatchPopup(Game game) =>
        game.BesideOpenPatch()
            .Run(() =>
                WindowPopupBase.F_Create<JxInsceneWin_Popup>(new WP_BrightData { v_GrassId = BreedingSteps.OpenPatch })
            );

    /// <summary>The creatures near a patch, with how far off they are.</summary>
    [Shown(IsInert = true, Seconds = 0.1f)]
    public static void Distances(Game game) =>
        game.BesideOpenPatch()
            .Run(() =>
            {
                foreach (var (index, row) in Scene.FindAll<JxInsMeetItem>().Index())
                {
                    row.Object.Child("Distant").SetActive(true);
                    row.InitDis(index * 50);
                }
            });

    [Shown(IsInert = true)]
    public static void LooseSlots()
    {
        const int Whistle = 100500920;
        var shelf = new SceneObject("Shelf").AttachTo(ShopsGallery.EmptyPage()).Add<Grid>();
        (shelf.CellWidth, shelf.Pivot) = (130, Pivot.Center);
        ResourceMgr
            .CreateUiPrefab<JxInsItem>("InsItem", shelf.Object)
            .InitInsItem(JxItemDataMgr.SharedInstance.GetLocalItemInfo(Whistle)!);
        JxOneHatchPet.Create(shelf.Object, JxCharacterDataMgr.SharedInstance.GetPbCharacterList()[0], null);
        JxOneHatchPet.Create(shelf.Object, null, null);
        shelf.Arrange();
    }
}
