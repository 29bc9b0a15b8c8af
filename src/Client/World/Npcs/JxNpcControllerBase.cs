namespace Fernreach.Client.World.Npcs;

/// <summary>Drives one person who is placed in the world.</summary>
public partial class JxNpcControllerBase : JxCharacterControllerBase
{
    public bool isEnterBattle { get; set; }

    public string GetNpcName() => Pending.Feature("");

    public NpcType GetNpcType() => Pending.Feature(NpcType.NpcType_Normal);

    /// <summary>Plays the talking clip and returns its length in seconds.</summary>
    public float PlayInteraction() => Pending.Feature(0f);

    public void PlayAnimation(string name, float crossFadeTime, bool loop) => Pending.Feature();

    public void FastSkillNpc() => Pending.Feature();

    public void Init(JxLocalNpc npc, SceneObject npcGo, List<TaskData> tasks) => Pending.Feature();

    public void VisitNpc() => Pending.Feature();

    public void CheckTaskTitleShow() => Pending.Feature();

    public void ChangeCharacterCentreState() => Pending.Feature();
}
