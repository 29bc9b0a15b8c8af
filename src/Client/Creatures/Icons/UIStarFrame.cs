namespace Fernreach.Client.Creatures.Icons;

/// <summary>A creature's stars now and after the next upgrade, side by side.</summary>
public class UIStarFrame : Component
{
    // The next count moves right by half a star for each one that it has, so that it clears the current count.
    private const float NextX = 96;
    private const float NextY = 222.7f;
    private const float HalfStar = 14;
    private const int FewestNext = 2;

    private SceneObject? m_Current;
    private SceneObject m_Next = null!;
    private SceneObject m_StarObj = null!;
    private SceneObject m_Grid = null!;
    private SceneObject m_Mark = null!;

    /// <param name="next">0 hides the frame.</param>
    public void F_SetStar(int current, int next)
    {
        if (m_Current == null)
            return;
        Object.SetActive(next != 0);
        if (next == 0)
            return;
        DelChild(m_Current);
        DelChild(m_Next);
        CreateStar(m_Current, current);
        CreateStar(m_Next, next);
        m_Next.Parent!.LocalPosition = new((next - FewestNext) * HalfStar + NextX, NextY, 0);
    }

    public void CreateStar(SceneObject parent, int total)
    {
        var stars = m_Grid.Instantiate(parent);
        JxCommon.SetStarIcons(total, stars);
        stars.ResetTransform();
        stars.SetActive(true);
        stars.Require<Grid>().Arrange();
        m_Mark.SetActive(total != 0 || parent != m_Next);
    }

    public void DelChild(SceneObject parent) => parent.DestroyChildren();

    protected override void OnCreate()
    {
        m_Current = Object.Child("Current_pos");
        m_Next = Object.Child("Next/Next_pos");
        m_StarObj = Object.Child("Sprite_Start");
        m_Grid = Object.Child("Grid");
        m_Mark = Object.Child("Next/Sprite");
        m_StarObj.SetActive(false);
    }
}
