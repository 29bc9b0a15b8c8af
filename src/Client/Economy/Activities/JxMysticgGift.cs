/*
 * Hands a request for the mystery gift to Pending.Feature.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>The mystery gift.</summary>
public class JxMysticgGift : JxUIWindow
{
    public static void Creat() => Pending.Feature();
}
