namespace Fernreach.Client.World.Actors;

/// <summary>The kinds of actor, which decide layers and tags.</summary>
public enum PlayerType
{
    None,
    MianPlayer,
    OtherPlayer,
    Statue,
    NormalNpc,
    BlockNpc,
    EnemyNpc,
    Pet,
    MainPet,
}
