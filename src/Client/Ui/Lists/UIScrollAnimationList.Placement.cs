/*
 * Places a reel of items along one axis and shrinks, bends and optionally turns or fades each by
 * its distance from the middle. PosArr holds the coordinates that looping works on; OnUpdateScale
 * derives the items' positions from it and finds the two end items. UpdateSliderMovement notes the
 * direction of travel, and LoopItem uses it with those ends to change one entry of PosArr, which
 * shows once OnUpdateScale places the items again. MoveToCenter scrolls the panel and leaves
 * PosArr alone.
 */
namespace Fernreach.Client.Ui.Lists;

public sealed partial class UIScrollAnimationList
{
    private const float SmallestScale = 0.1f;
    private const float FullScaleFrom = 0.98f;
    private const float FullTurnDegrees = 90;
    private const float CentredWithin = 0.2f;
    private const float CentringSpeed = 5;

    /// <summary>Each item's coordinate on the axis before the gaps are closed.</summary>
    private float[] PosArr = [];
    private float _lastCoordinate;
    private bool isBigDirection;
    private int minPosIndex;
    private int maxPosIndex;

    private bool IsHorizontal => movement == Axes.Horizontal;
    private Vector2 Axis => IsHorizontal ? Vector2.UnitX : Vector2.UnitY;
    private Vector2 Across => Vector2.One - Axis;
    private float Pitch => IsHorizontal ? grid.CellWidth : grid.CellHeight;

    private float CoordinateOf(SceneObject part) => Vector2.Dot(part.LocalPosition.XY, Axis);

    /// <summary>The signed distance of a base coordinate from the middle, in screen widths or heights.</summary>
    private float DistanceOf(float coordinate) =>
        (coordinate + CoordinateOf(Object)) / (IsHorizontal ? Screen.DesignWidth : Screen.DesignHeight);

    /// <summary>
    /// Scales above 0.98 snap to exactly 1, which Place tests for: with scaleValue 0.5, distance
    /// 0.03 gives 0.985 and so 1, while 0.4 gives 0.8.
    /// </summary>
    private float ScaleAt(float distance) =>
        Math.Max(1 - Math.Abs(distance) * scaleValue, SmallestScale) is var scale && scale > FullScaleFrom ? 1 : scale;

    private void OnUpdateScale()
    {
        (minPosIndex, maxPosIndex) = (0, 0);
        for (var i = 0; i < ItemsArr.Length; i++)
        {
            Place(ItemsArr[i], PosArr[i]);
            minPosIndex = PosArr[i] < PosArr[minPosIndex] ? i : minPosIndex;
            maxPosIndex = PosArr[i] > PosArr[maxPosIndex] ? i : maxPosIndex;
        }
    }

    private void Place(SceneObject item, float coordinate)
    {
        var distance = DistanceOf(coordinate);
        var (reach, scale, inwards) = (Math.Abs(distance), ScaleAt(distance), distance < 0 ? 1 : -1);
        // Grows with the square of the distance and has the same sign on both sides of the middle,
        // so the items form an arc.
        var bend = (reach + reach * curveValue) * reach * curveValue * offsetValue;
        item.LocalScale = new Vector3(scale);
        item.LocalPosition = (
            Axis * (coordinate + inwards * GapToMiddle(coordinate, inwards, scale)) + Across * bend
        ).WithZ();
        if (isUsedRote)
            item.LocalEulerAngles = new Vector3(0, inwards * (1 - scale) * FullTurnDegrees, 0);
        if (alphaValue > 0)
            item.SetAlpha(IsHorizontal && scale == 1 ? 1 : 1 - reach * alphaValue);
    }

    /// <summary>The room that an item's own shrinking, and that of the items between it and the middle, has freed.</summary>
    private float GapToMiddle(float coordinate, int inwards, float scale)
    {
        // Half of the item's own shrinkage counts, but the whole of each one between: at pitch
        // 100, scale 0.8 with a 0.9 neighbour inwards frees 0.1 + 0.1, a shift of 20.
        var freed = (1 - scale) / 2;
        foreach (var other in PosArr)
            if ((other - coordinate) * inwards > 0 && DistanceOf(other) * inwards < 0)
                freed += 1 - ScaleAt(DistanceOf(other));
        return freed * Pitch;
    }

    private void UpdateSliderMovement()
    {
        var coordinate = CoordinateOf(Object);
        // A reel at rest keeps its last direction.
        if (coordinate != _lastCoordinate)
            (isBigDirection, _lastCoordinate) = (_lastCoordinate < coordinate, coordinate);
    }

    /// <summary>Moves the item that is leaving the view to the other end of the reel.</summary>
    private void LoopItem()
    {
        // With coordinates -100, 0 and 100 at pitch 100, travel towards greater ones takes 100 to
        // -200.
        var (leaving, farEnd, step) = isBigDirection
            ? (maxPosIndex, minPosIndex, -Pitch)
            : (minPosIndex, maxPosIndex, Pitch);
        // Before an item that leans there is less room than after it.
        float room = Vector2.Dot(_panel.Size, Axis) / 2 - (isBigDirection ? 0 : 2 * leanValue);
        if (isCanLoop && Math.Abs(CoordinateOf(Object) + CoordinateOf(ItemsArr[leaving])) > room)
            PosArr[leaving] = PosArr[farEnd] + step;
    }

    private void MoveToCenter()
    {
        if (lastOnClickItem == null)
            return;
        var distance = CoordinateOf(Object) + CoordinateOf(lastOnClickItem);
        // Each call covers a share of the remaining distance, 10% at a delta of 0.02; the clamp
        // keeps a long frame from overshooting.
        if (Math.Abs(distance) > CentredWithin)
            _panel.ScrollBy(-Axis * distance * Maths.Clamp01(CentringSpeed * Clock.Delta));
    }
}
