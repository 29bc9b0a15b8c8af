/*
 * Carries the inputs of the hatching popups. Whoever opens one fills a data object and passes it
 * to F_Create, and the popup casts it back to that type in its own SetData, so data class and
 * popup have to be paired correctly by the caller. Each data class also names the prefab that
 * belongs to its popup.
 */
namespace Fernreach.Client.Creatures.Hatching;

public sealed class WP_PetHatchPanelData : WindowPopupModeBase
{
    /// <summary>
    /// Matches no real gender in Suits and switches its filter off; as the default it serves new
    /// entries, which have no partner yet to suit.
    /// </summary>
    public const int AnySex = -1;

    /// <summary>The entry to apply to; 0 publishes a new one.</summary>
    public long HatchId;

    /// <summary>Of that entry's creature.</summary>
    public int sex = AnySex;

    public override string v_PrefabPath => "PetHatch/JxHatchPetSelectPanel";
}

public sealed class WP_PetInfoPanelData : WindowPopupModeBase
{
    public PetHatchInfo m_Info = new();

    public override string v_PrefabPath => "PetHatch/JxOneHatchPetInfoPanel";
}

public sealed class WP_PetHatchSuccessData : WindowPopupModeBase
{
    /// <summary>The hatchlings that are still to be shown.</summary>
    public List<Card> card = [];
    public Callback? OnClickBack;

    public override string v_PrefabPath => "PetHatch/JxPetHatchSuccessPanel";
}

public sealed class WP_PetApplicationPanelData : WindowPopupModeBase
{
    public override string v_PrefabPath => "PetHatch/JxPetApplicationMatchPanel";
}

public sealed class WP_PetHatchImmediateData : WindowPopupModeBase
{
    public PetHatchInfo info = new();

    public override string v_PrefabPath => "PetHatch/JxPetHatchImmediateWindow";
}

public sealed class WP_PetHatchUnLockData : WindowPopupModeBase
{
    /// <summary>
    /// The m_roomId of the locked room whose cell was clicked.
    /// </summary>
    public int roomId;

    public override string v_PrefabPath => "PetHatch/JxPetHatchUnLockWindow";
}

public sealed class WP_HatchRuleData : WindowPopupModeBase
{
    public override string v_PrefabPath => "PetHatch/JxHatchPetRuleWindow";
}

/// <summary>Its template holds the rules.</summary>
public sealed class JxHatchPetRuleWindow : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) { }
}
