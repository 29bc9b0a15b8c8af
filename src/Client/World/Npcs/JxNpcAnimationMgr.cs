/*
 * Fills a grid with one button for each clip of the avatar that JxNpcCheck has on show, and
 * cross-fades the avatar to a clip when its button is clicked. JxNpcCheck calls CreateSkillBth
 * after each change of avatar. The clip's name travels as the button's label text, which the click
 * handler reads back, so that text must stay the exact clip name.
 */
namespace Fernreach.Client.World.Npcs;

/// <summary>The NPC viewer's buttons, one for each clip of the model on show.</summary>
public sealed class JxNpcAnimationMgr : Component
{
    private const float CrossFade = 0.3f;

    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private SceneObject m_SkillBth = null!;

    public static JxNpcAnimationMgr? ShareInstance
    {
        get => field.OrNull();
        private set;
    }

    public void AnimationOnClick(SceneObject button) =>
        JxNpcCheck
            .ShareInstance?.GetCurrentObj()
            ?.Get<ClipPlayer>()
            ?.CrossFade(button.Child<Label>("SkillName").Text, CrossFade);

    public void CreateSkillBth()
    {
        DeleteSkillBth();
        // Without a viewer, an avatar or a clip player the list is empty, and the grid is left
        // cleared.
        foreach (var clip in JxNpcCheck.ShareInstance?.GetCurrentAnimationAllName() ?? [])
        {
            var button = m_SkillBth.Instantiate(m_Grid.Object);
            button.Child<Label>("SkillName").Text = clip;
            button.OnClick(AnimationOnClick);
            button.SetActive(true);
        }
        m_Grid.ArrangeLater();
    }

    public void DeleteSkillBth() => m_Grid.Object.DestroyChildren();

    protected override void OnCreate() => ShareInstance = this;
}
