/*
 * Holds the strings that scene objects carry as tags beside the numbers of their layers, and turns
 * a layer's name into its number. JxUtils.SetLayer sends its name through LayerNamed and puts the
 * result on a whole subtree, so a name that matches no arm moves that subtree to layer 0. The
 * comparison is exact, case included: "Pet" gives 15, "pet" gives 0. Tags and layer names overlap
 * only in part, so a tag such as "Grass" has no layer of its own.
 */
namespace Fernreach.Client.Util.Constants;

/// <summary>The tags and layers of scene objects.</summary>
public static class JxTagLayer
{
    public const string GroundTag = "Ground";
    public const string SlopeTag = "Slope";
    public const string GrassGroundTag = "GrassGround";
    public const string GrassTag = "Grass";
    public const string HouseTag = "House";
    public const string TreeTag = "Tree";
    public const string NpcTag = "Npc";
    public const string BornTag = "Born";
    public const string PortalTag = "Portal";
    public const string MainCamera = "MainCamera";
    public const string AirWallTag = "AirWall";
    public const string NpcEvent = "NpcEvent";
    public const string SceneEffectTag = "SceneEffect";
    public const string DoorTag = "Door";
    public const string BuildingShadow = "BuildingShadow";
    public const string FishTag = "Fish";
    public const string PatrolTag = "Patrol";
    public const string Effect = "Effect";
    /// <summary>
    /// LayerNamed uses this, Scene and CameraBlockLayer as case patterns, so they must stay
    /// constants, and a new value here changes which layer name is accepted.
    /// </summary>
    public const string Water = "Water";
    public const string Scene = "Scene";
    public const string GrassArea = "GrassArea";
    public const string AreaTrigger = "AreaTrigger";
    public const string GrassAreaTrigger = "GrassAreaTrigger";
    public const string PlayerTag = "Player";
    public const string PetTag = "Pet";
    public const string OtherPlayerTag = "OtherPlayer";
    /// <summary>
    /// The constant is spelled differently from its value, and the value is also the name that
    /// LayerNamed maps to 14.
    /// </summary>
    public const string EmenyTag = "Enemy";
    public const string NpcCreateTriggerTag = "NpcCreateTrigger";
    /// <summary>
    /// This value is no layer name: LayerNamed knows "PickUpItem" (16) and gives 0 for "PickUp".
    /// </summary>
    public const string PickUpTag = "PickUp";
    public const string InteractiveTitle = "InteractiveTitle";
    public const string InteractiveObject = "InteractiveObject";
    public const string ChestPickUpTag = "ChestPickUp";
    public const string CameraBlockLayer = "CameraBlock";
    public const string Dialogue = "Dialogue";
    public const string HideObj = "HideObj";
    public const string GrassPet = "GrassPet";
    public const string CharacterCentre = "CharacterCentre";
    public const string FriendShop = "FriendShop";

    /// <summary>
    /// LayerNamed also returns this for an unknown name, so its caller cannot tell a misspelling
    /// from the default layer.
    /// </summary>
    public const int Layer_Default = 0;
    public const int Layer_Water = 4;
    public const int Layer_UI = 5;
    public const int Layer_Map = 8;
    public const int Layer_Scene = 9;
    public const int Layer_CameraBlock = 10;
    public const int Layer_Player = 11;
    public const int Layer_OtherPlayer = 12;
    public const int Layer_Npc = 13;
    public const int Layer_Enemy = 14;
    public const int Layer_Pet = 15;
    public const int Layer_PickUpItem = 16;
    public const int Layer_Ground = 17;
    public const int Layer_Statue = 18;
    public const int Layer_MainPet = 21;

    /// <summary>The layer whose constant ends in that name; the default layer for any other.</summary>
    public static int LayerNamed(string name) =>
        name switch
        {
            Water => Layer_Water,
            Scene => Layer_Scene,
            CameraBlockLayer => Layer_CameraBlock,
            "UI" => Layer_UI,
            "Map" => Layer_Map,
            "Player" => Layer_Player,
            "OtherPlayer" => Layer_OtherPlayer,
            "Npc" => Layer_Npc,
            "Enemy" => Layer_Enemy,
            "Pet" => Layer_Pet,
            "PickUpItem" => Layer_PickUpItem,
            "Ground" => Layer_Ground,
            "Statue" => Layer_Statue,
            "MainPet" => Layer_MainPet,
            _ => Layer_Default,
        };
}
