/*
 * OnCreate fills the list of names and shows the first figure; the arrow handlers then step
 * through it by way of CreatCurentAvatar. That method destroys the old model, builds and places
 * the new one, and rebuilds one button for each of its clips. OnUpdate turns the figure while the
 * press flag is set and the pointer is held.
 */
namespace Fernreach.Client.World.Models;

/// <summary>A developer's viewer: it steps through the people's models, turns them and plays their clips.</summary>
public sealed class JxMainHeroChecker : Component
{
    private const float ModelScale = 200f;

    /// <summary>Pixels to one unit of pointer movement.</summary>
    private const float PixelsPerUnit = 40f;

    private static readonly string[] Skins = ["ranger", "mariner", "aviator", "stargazer", "frostwalker"];
    private static readonly string[] Townsfolk =
        "nurse gymguide guide shopkeeper professor miller granny boy girl farmer angler hiker scholar brawler mystic smith rival rogue captain champion".Split(
            ' '
        );

    /// <summary>
    /// OnCreate appends to this list, so names already in it come first.
    /// </summary>
    public List<string> m_CharacterName = [];

    /// <summary>Degrees of turn for a unit of pointer movement.</summary>
    public float m_Speed = 20f;

    [Bound]
    private SceneObject m_AvatarNode = null!;

    [Bound]
    private SceneObject m_AnimationBth = null!;

    [Bound]
    private Grid m_AnimationBthGrid = null!;

    /// <summary>
    /// Null when the chosen model could not be made; the users of this field then do nothing.
    /// </summary>
    private JxEntityAppearence? m_CurrentAvatar;
    private int m_CurrentIndex;
    private bool m_RotateIsPress;

    public void LeftOnClick() => CreatCurentAvatar(m_CurrentIndex - 1);

    public void RightOnClick() => CreatCurentAvatar(m_CurrentIndex + 1);

    public void OnRotatePress(bool isDown) => m_RotateIsPress = isDown;

    /// <summary>
    /// The label doubles as the clip's name, so its text must stay exactly what SetCurrentAnimation
    /// wrote.
    /// </summary>
    public void AnimationBthOnClick(SceneObject go) =>
        m_CurrentAvatar?.PlayerAnimation?.CrossFade(go.Child<Label>("Label").Text, 0.3f);

    protected override void OnCreate()
    {
        m_CharacterName.AddRange([
            HeroModels.Male,
            HeroModels.Female,
            .. Skins.Select(name => "rbg_hero_" + name),
            .. Townsfolk.Select(name => "rbg_npc_" + name),
        ]);
        CreatCurentAvatar(m_CurrentIndex);
    }

    protected override void OnUpdate()
    {
        // A drag of 40 pixels to the right is one unit, which at a speed of 20 turns the model by
        // -20 degrees about the vertical. Each frame's turn is added to the rotation so far.
        if (m_RotateIsPress && Input.PointerHeld && m_CurrentAvatar?.Object is { } model)
            model.Rotation = Quaternion.Euler(0, -Input.PointerDelta.X / PixelsPerUnit * m_Speed, 0) * model.Rotation;
    }

    private void CreatCurentAvatar(int index)
    {
        // Adding the count keeps a step left of the first figure from going negative: with 27
        // names, -1 becomes 26, and 27 wraps to 0.
        m_CurrentIndex = (index + m_CharacterName.Count) % m_CharacterName.Count;
        Log.Info($"Figure {m_CurrentIndex} is chosen.");
        m_CurrentAvatar?.ClearAll();
        m_CurrentAvatar = JxEntityAppearence.CreateAppearence(m_CharacterName[m_CurrentIndex], isUI: true);
        if (m_CurrentAvatar != null)
            new Placement(Vector3.Zero, Vector3.Zero, new(ModelScale)).Apply(m_CurrentAvatar.Object, m_AvatarNode);
        SetCurrentAnimation();
    }

    private void SetCurrentAnimation()
    {
        // The old buttons go even when no model was made, which leaves the grid empty.
        m_AnimationBthGrid.Object.DestroyChildren();
        foreach (var clip in m_CurrentAvatar?.PlayerAnimation?.Clips ?? [])
        {
            var button = m_AnimationBth.ShowCopy(m_AnimationBthGrid.Object);
            button.Child<Label>("Label").Text = clip.Name;
            button.OnClick(AnimationBthOnClick);
        }
        m_AnimationBthGrid.ArrangeLater();
    }
}
