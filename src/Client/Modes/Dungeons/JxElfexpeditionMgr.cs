/*
 * Passes every member on to Pending.Feature, with null for the instance and false for both pet
 * queries, so callers must expect a null instance.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The window of the champion tower.</summary>
public partial class JxElfexpeditionMgr : Component
{
    public static JxElfexpeditionMgr? instance => Pending.Feature<JxElfexpeditionMgr?>(null);

    public void ChangeFormationByHand() => Pending.Feature();

    public bool IsHavePetIn() => Pending.Feature(false);

    public bool IsAllPetIsDeath() => Pending.Feature(false);
}
