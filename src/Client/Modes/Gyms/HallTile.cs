/*
 * Offers the halls as a PvP tile that opens their window.
 */
namespace Fernreach.Client.Modes.Gyms;

public sealed class HallTile() : PvpTile((int)OpenUIStyle.OPENUI_SXDG, enEnterWinStyle.DGZB, "HALLS_LOCKED")
{
    public override void Open() => JxPVPRoadMuseumWindow.Create();
}
