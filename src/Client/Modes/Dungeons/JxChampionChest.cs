namespace Fernreach.Client.Modes.Dungeons;

/// <summary>A chest on the champion trail or in the dungeon.</summary>
public sealed class JxChampionChest : JxPickUpItemController
{
    private const float TowerFade = 1.5f,
        DungeonFade = 0.2f;

    [Bound]
    private ClipPlayer _lid = null!;

    [Bound]
    private SceneObject _sparks = null!;

    public int Index { get; private set; }
    public bool IsOpen { get; private set; }

    /// <param name="name">In the dungeon, the id of the foe who left it.</param>
    /// <param name="index">Its number on the champion trail.</param>
    public static JxChampionChest Create(Vector3 position, string name, int index = 0)
    {
        var chest = ResourceMgr.CreateBuiltIn("Prefabs/PickUpItem/Chest")!.Require<JxChampionChest>();
        (chest.Object.Position, chest.Object.Name, chest.Index) = (position, name, index);
        return chest;
    }

    public void PlayChestAnimation()
    {
        bool isInDungeon = JxDupMgr.instance != null;
        IsOpen = true;
        _lid.CrossFade(isInDungeon ? "open" : "Open1", isInDungeon ? DungeonFade : TowerFade);
        _sparks.SetActive(isInDungeon);
    }

    public override void OnPickUpItem(SceneObject? item)
    {
        if (
            item != Object
            || IsOpen
            || JxMainPlayerController.SharedInstance is not { } player
            || player.IsTeamMember()
        )
            return;
        IsOpen = true;
        WithdrawOffer();
        player.OnHandleChestPickUpItem(this);
    }

    /// <summary>A mate opens nothing.</summary>
    protected override void OnTriggerEnter(Collider other)
    {
        if (!IsOpen && JxMainPlayerController.SharedInstance?.IsTeamMember() == false)
            base.OnTriggerEnter(other);
    }
}
