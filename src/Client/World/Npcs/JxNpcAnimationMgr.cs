namespace Fernreach.Client.World.Npcs;

/// <summary>The NPC viewer's buttons, one for each clip of the model on show.</summary>
public sealed class JxNpcAnimationMgr : Component
{
    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private SceneObject m_SkillBth = null!;

    public void CreateSkillBth(ClipPlayer? player)
    {
        DeleteSkillBth();
        foreach (var clip in player?.Clips.ConvertAll(clip => clip.Name) ?? [])
        {
            var button = m_SkillBth.Instantiate(m_Grid.Object);
            button.Child<Label>("SkillName").Text = clip;
            button.OnClick(() => player!.CrossFade(clip, 0.3f));
            button.SetActive(true);
        }
        m_Grid.ArrangeLater();
    }

    public void DeleteSkillBth() => m_Grid.Object.DestroyChildren();
}
