namespace Fernreach.Client.World.Actors;

/// <summary>Anybody who moves about in the world.</summary>
public partial class JxCharacterControllerBase : Component
{
    public CharacterState GetState() => Pending.Feature(CharacterState.IDLE);

    public bool MoveToTarget(Vector3 targetPos, bool isBack) => Pending.Feature(false);

    public bool ResetPosition() => Pending.Feature(false);

    public void ChangeName(string name) => Pending.Feature();
}
