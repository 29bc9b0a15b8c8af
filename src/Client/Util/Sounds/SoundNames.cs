/*
 * Turns sound types and track names into clip names by plain lookup, without loading anything or
 * keeping state. For music, JxSoundMgr.PlayBgMsc asks Track for the name in the chosen set, then
 * asks PackagedTrack for a substitute if no downloaded file exists. In the classic set
 * E_FIELD_VICTORY gives "field_victory", which becomes "npc_victory" when it was not downloaded.
 * For interface sounds PlayUi asks Clip. An unknown type ends quietly for music, since PlayBgMsc
 * ignores an empty name, but with a logged error for interface sounds.
 */
namespace Fernreach.Client.Util.Sounds;

/// <summary>Which clip an interface sound or a fixed track plays.</summary>
public static class SoundNames
{
    /// <summary>Plays after a lost battle.</summary>
    public const string ConsolingTrack = "RB_Music_Dojo";

    /// <summary>
    /// Substitute for four tracks in PackagedTrack, ConsolingTrack among them, so a lost battle
    /// plays this one until the other is downloaded. Asked for by its own name, it passes through
    /// PackagedTrack unchanged.
    /// </summary>
    private const string HomeTownTrack = "RB_Music_HomeTown";

    /// <summary>The track of that type in the new or the classic music set; empty for an unknown type.</summary>
    public static string Track(BgMusicType type, bool isNewSet) =>
        type switch
        {
            BgMusicType.E_LOGIN => isNewSet ? "login_bg_2" : "login_bg",
            BgMusicType.E_FIELD_APPEAR => isNewSet ? "enemyAppear_bg_2" : "enemyAppear_bg",
            BgMusicType.E_FIELD_BATTLE => isNewSet ? "battle_field_2" : "battle_bg",
            BgMusicType.E_FIELD_VICTORY => isNewSet ? "field_victory_2" : "field_victory",
            BgMusicType.E_NPC_BATTLE => isNewSet ? "battle_npc_2" : "battle_bg",
            BgMusicType.E_NPC_VICTORY => isNewSet ? "npc_victory_2" : "npc_victory",
            _ => "",
        };

    /// <summary>The track that ships with the application and stands in for one that was not downloaded.</summary>
    public static string PackagedTrack(string track) =>
        track switch
        {
            "field_victory" => "npc_victory",
            "RB_Music_Wild_01" or "RB_Music_Wild_02" or "RB_Music_TownMusic" or "RB_Music_Dojo" => HomeTownTrack,
            _ => track,
        };

    /// <summary>
    /// The result is part of a file name: PlayUi puts UiSoundFolder before it and PackageOf
    /// completes it, so E_RB_LEVEL_UP opens
    /// "/AssetBundles/Sounds/SoundEffect/UI/RB_Audio_RbLevelUp.assetbundle". Changing the spelling
    /// of a string here therefore asks for a different package, and the two have to be renamed
    /// together. A type without an entry gives null, which PlayUi reports as an error without
    /// playing anything. An empty string would not do instead, because it passes PlayUi's null test
    /// and yields a path that ends at the folder.
    /// </summary>
    public static string? Clip(UISoundEffectType type) =>
        type switch
        {
            UISoundEffectType.E_BATTLE_EXP_COUNT => "QZ_UIAudio_Battle_ExpCount",
            UISoundEffectType.E_BATTLE_VICTORY => "QZ_UIAudio_Battle_Vitory",
            UISoundEffectType.E_BATTLE_FAILED => "QZ_UIAudio_Battle_Failed",
            UISoundEffectType.E_BATTLE_ITEM_REWARD => "QZ_UIAudio_Battle_ItemReward",
            UISoundEffectType.E_BUILDING_LV_UP => "QZ_UIAudio_Common_BuildingLvUp",
            UISoundEffectType.E_BUILDING_MENU_CLOSE => "QZ_UIAudio_Common_BuildingMenuClose",
            UISoundEffectType.E_BUILDING_MENU_OPEN => "QZ_UIAudio_Common_BuildingMenuOpen",
            UISoundEffectType.E_CHARACTER_ABILITY_BREAK => "QZ_UIAudio_Character_AbilityBreak",
            UISoundEffectType.E_CHARACTER_STRENGTHEN => "QZ_UIAudio_Character_Strengthen",
            UISoundEffectType.E_CHARACTER_UPGRADE => "QZ_UIAudio_Character_Upgrade",
            UISoundEffectType.E_CHARACTER_LV_UP => "QZ_UIAudio_Common_CharacterLvUp",
            UISoundEffectType.E_COMMON_ACCOUNT_LV_UP => "QZ_UIAudio_Common_AccountLvUp",
            UISoundEffectType.E_COMMON_BUTTON_CLICK => "QZ_UIAudio_Common_ButtonClick",
            UISoundEffectType.E_COMMON_MENU_CLOSE => "QZ_UIAudio_Common_MenuClose",
            UISoundEffectType.E_COMMON_MENU_OPEN => "QZ_UIAudio_Common_MenuOpen",
            UISoundEffectType.E_COMMON_WINDOW_CLOSE => "QZ_UIAudio_Common_WindowClosed",
            UISoundEffectType.E_COMMON_WINDOW_POPUP => "QZ_UIAudio_Common_WindowPop",
            UISoundEffectType.E_EQUIPMENT_FORGING => "QZ_UIAudio_Equipment_Forging",
            UISoundEffectType.E_EQUIPMENT_ITEM_LOTTERY_01 => "QZ_UIAudio_Equipment_ItemLottery01",
            UISoundEffectType.E_EQUIPMENT_ITEM_LOTTERY_02 => "QZ_UIAudio_Equipment_ItemLottery02",
            UISoundEffectType.E_MINE_COLLECT => "QZ_UIAudio_Mine_MineCollect",
            UISoundEffectType.E_QUEST_COMPLETE => "QZ_UIAudio_Quest_Complete",
            UISoundEffectType.E_TEMPLE_CHARACTER_SUMMON_01 => "QZ_UIAudio_Temple_CharacterSummon01",
            UISoundEffectType.E_TEMPLE_CHARACTER_SUMMON_02 => "QZ_UIAudio_Temple_CharacterSummon02",
            UISoundEffectType.E_TEMPLE_CRYSTAL_EXCHANGE => "QZ_UIAudio_Temple_CrystalExchange",
            UISoundEffectType.E_TOWER_BLESSING => "QZ_UIAudio_Tower_Blessing",
            UISoundEffectType.E_ITEM_PICK_UP => "RB_Audio_ItemPickUp",
            UISoundEffectType.E_RB_RECOVER => "RB_Audio_RbRecover",
            UISoundEffectType.E_ENEMY_APPEAR => "RB_Music_EnemyAppear",
            UISoundEffectType.E_RB_EVOLUTIONING => "RB_Music_EveloutionProgress",
            UISoundEffectType.E_RB_EVOLUTION_SUCC => "RB_Music_EveloutionSucess",
            UISoundEffectType.E_RB_LEVEL_UP => "RB_Audio_RbLevelUp",
            UISoundEffectType.E_RB_LOTTERY => "RB_UIAudio_Lottery",
            UISoundEffectType.E_RB_STRENGTHEN => "RB_UIAudio_Strengthen",
            UISoundEffectType.E_RB_UPGRADE => "RB_UIAudio_Upgrade",
            UISoundEffectType.E_RB_ZAPPEL_SCREAM => "RB_CAudio_Monster_ZappelScream",
            UISoundEffectType.E_RB_lUCKWHEEL_GO => "RB_UIAudio_LuckWheel_GO",
            UISoundEffectType.E_RB_lUCKWHEEL_Get => "RB_UIAudio_LuckWheel_Get",
            _ => null,
        };
}
