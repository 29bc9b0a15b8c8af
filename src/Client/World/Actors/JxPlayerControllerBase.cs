namespace Fernreach.Client.World.Actors;

/// <summary>The figure of a player, with mount and follower.</summary>
public partial class JxPlayerControllerBase : JxCharacterControllerBase
{
    public bool Captain { get; set; }

    public bool IsTeamMember() => Pending.Feature(false);

    public override bool ChangeAvatar(string modelName) => Pending.Feature(false);

    public PlayerSceneInfo? GetPlayerInfo() => Pending.Feature<PlayerSceneInfo?>(null);

    public virtual void Init(PlayerSceneInfo info) => Pending.Feature();

    public void ChangeRide(int petId) => Pending.Feature();

    public void ChangeTitle(int titleId) => Pending.Feature();

    public void ChangeFollowPet(int petId) => Pending.Feature();

    public void ShowTeamFlag() => Pending.Feature();

    public void SetTeamState(bool isTeamState, bool isCaptain, JxPlayerControllerBase? captain) => Pending.Feature();
}
