namespace Fernreach.Client.Creatures.Teams;

/// <summary>Reordering a row of team places by dragging one of them sideways.</summary>
public static class TeamRow
{
    /// <summary>Takes a place out of the row, which closes up behind it.</summary>
    public static void Lift(SceneObject place, Grid row, SceneObject hangParent)
    {
        place.Parent = hangParent;
        row.Arrange();
    }

    public static void Slide(SceneObject place, Vector2 delta) => place.LocalPosition += new Vector3(delta.X, 0, 0);

    /// <summary>Puts a place back where it now lies, though never behind an empty one.</summary>
    public static void Drop(SceneObject place, Grid row, Func<SceneObject, bool> isEmpty)
    {
        if (place.Parent != row.Object)
            place.Parent = row.Object;
        var places = row.Object.Children.Where(other => other != place).ToList();
        places.Insert(Math.Clamp(Maths.RoundToInt(place.LocalPosition.X / row.CellWidth), 0, places.Count), place);
        SetSlotName(row, places.OrderBy(isEmpty));
    }

    /// <summary>Shows or hides the frame of the chosen place, which is lined in the colour of its creature's rarity.</summary>
    public static void Select(Sprite frame, bool isSelected, Card? card)
    {
        frame.SetActive(isSelected);
        if (card != null)
            frame.SpriteName = $"pve_slot_quality_{JxCharacterDataMgr.GetPveSlotByQualityBg(card)}";
    }

    /// <summary>Lays the places out in an order, and names each after its position.</summary>
    public static void SetSlotName(Grid row, IEnumerable<SceneObject> places)
    {
        foreach (var (index, place) in places.ToList().Index())
            (place.Name, place.SiblingIndex) = ($"{index + 1}", index);
        row.Arrange();
    }
}
