/*
 * Offers CreateWindow for a creature's card, which only calls Pending.Feature.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>A creature's runes.</summary>
public partial class JxWindowEndeavorPopUp : Component
{
    public static void CreateWindow(Card card) => Pending.Feature();
}
