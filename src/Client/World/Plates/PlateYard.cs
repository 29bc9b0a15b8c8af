namespace Fernreach.Client.World.Plates;

/// <summary>
/// Gives the names and flags over people and creatures their room. What would lie under the main screen or a screen laid
/// over it, or over a name that matters more, stands in the next free place around the head, and fades if there is none.
/// </summary>
public sealed class PlateYard : Component
{
    private const float SecondsBetweenLooks = 0.1f;

    /// <summary>The main screen changes more seldom than the names move.</summary>
    private const int LooksPerSurvey = 4;

    /// <summary>A name that is hidden needs this much more room, in pixels, so that it does not flicker.</summary>
    private const float RoomToReturn = 6;

    private static readonly List<JxShowNameController> Plates = [];

    private readonly List<Rect> _covered = [];
    private readonly List<Rect> _taken = [];
    private readonly List<JxShowNameController> _waiting = [];
    private int _looks;

    /// <summary>Whether names keep clear of a window: of all that lie below the pages and popups, which come and go.</summary>
    public static bool MakesWayFor(WindowRoot window) =>
        window.Camera.Depth < JxUIWindowMgr.SharedInstance?.m_camera.Depth;

    internal static void Enter(JxShowNameController plate) => Plates.Add(plate);

    internal static void Leave(JxShowNameController plate) => Plates.Remove(plate);

    protected override void OnEnable() => CallRepeating(GiveRoom, 0, SecondsBetweenLooks);

    protected override void OnDisable()
    {
        CancelCall(GiveRoom);
        foreach (var plate in Plates)
        {
            (plate.HasRoom, plate.Place) = (true, Vector2.Zero);
            plate.ShowFlag(plate.FlagPlaceAt(0));
        }
    }

    private void GiveRoom()
    {
        if (CameraMgr.Existing is not { Camera.Enabled: true } view)
            return;
        if (_looks++ % LooksPerSurvey == 0)
            Survey();
        _taken.Clear();
        _waiting.Clear();
        foreach (var plate in Plates)
        {
            if (plate.Measure(view.Camera))
                _waiting.Add(plate);
        }
        _waiting.Sort(JxShowNameController.ByWeight);
        foreach (var plate in _waiting)
        {
            PlaceName(plate);
            if (plate.HasFlag)
                PlaceFlag(plate);
        }
    }

    private void PlaceName(JxShowNameController plate)
    {
        var last = plate.HasRoom ? plate.Place : (Vector2?)null;
        // A flag belongs over the head, so the name first looks for a place that leaves it there.
        plate.HasRoom = plate.HasFlag && FindPlace(plate, last, true) || FindPlace(plate, last, false);
        if (plate.HasRoom)
            _taken.Add(plate.AreaAt(plate.Place));
    }

    private bool FindPlace(JxShowNameController plate, Vector2? last, bool sparesFlag)
    {
        for (int i = 0; i < plate.PlaceCount; i++)
        {
            plate.Place = plate.PlaceAt(i, plate.HasFlag && !sparesFlag);
            float margin = plate.Place == last ? 0 : RoomToReturn;
            var room = plate.AreaAt(plate.Place).Grow(margin);
            if (
                IsFree(room)
                && !HidesFace(plate, room)
                && !(sparesFlag && Meets(_covered, plate.FlagAreaAt(plate.FlagPlaceAt(0)).Grow(margin)))
            )
                return true;
        }
        plate.Place = last ?? plate.Place;
        return false;
    }

    private void PlaceFlag(JxShowNameController plate)
    {
        for (int i = 0; i < plate.FlagPlaceCount; i++)
        {
            var place = plate.FlagPlaceAt(i);
            var area = plate.FlagAreaAt(place);
            if (Meets(_covered, area) || i > 0 && !(plate.HasRoom && IsFree(area)))
                continue;
            plate.ShowFlag(place);
            _taken.Add(area);
            return;
        }
        plate.ShowFlag(null);
    }

    private void Survey()
    {
        _covered.Clear();
        foreach (var camera in Camera.All)
            if (camera.Canvas is WindowRoot window && MakesWayFor(window))
                ScreenQuery.AddCovered(window, _covered);
    }

    private bool HidesFace(JxShowNameController plate, Rect area)
    {
        foreach (var other in _waiting)
            if (other != plate && Spares(plate.Kind, other.Kind) && other.Face.Overlaps(area))
                return true;
        return false;
    }

    /// <summary>
    /// Any name may lie on a creature further back, the hero's on whoever is met from below, and that of a player who
    /// follows on the hero.
    /// </summary>
    private static bool Spares(PlateKind name, PlateKind face) =>
        face switch
        {
            PlateKind.WildCreature => true,
            PlateKind.Person => name == PlateKind.Hero,
            PlateKind.Hero => name == PlateKind.Player,
            _ => false,
        };

    private bool IsFree(Rect area) => IsWhole(area) && !Meets(_covered, area) && !Meets(_taken, area);

    /// <summary>A name that the edge of the screen cuts peeps out above the widgets there.</summary>
    private static bool IsWhole(Rect area) =>
        area.XMin >= 0 && area.XMax <= Screen.Width && area.YMin >= 0 && area.YMax <= Screen.Height;

    private static bool Meets(List<Rect> areas, Rect area)
    {
        foreach (var other in areas)
            if (other.XMin < area.XMax && area.XMin < other.XMax && other.YMin < area.YMax && area.YMin < other.YMax)
                return true;
        return false;
    }
}
