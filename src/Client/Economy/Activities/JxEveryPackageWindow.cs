/*
 * Gives callers the entry points of the daily gift window, which hand over to Pending.Feature,
 * with null where a window is returned.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>The daily gift packages.</summary>
public class JxEveryPackageWindow : JxUIWindow
{
    public bool StartFromOther;

    public static JxEveryPackageWindow? GetInstance() => Pending.Feature<JxEveryPackageWindow?>(null);

    public static JxEveryPackageWindow? CreateWindow() => Pending.Feature<JxEveryPackageWindow?>(null);

    public void DataInit(DdGiftPackSC gifts) => Pending.Feature();

    public void ShowWindow() => Pending.Feature();
}
