/*
 * Describes the league's PVP tile, whose opening creates the league window.
 */
namespace Fernreach.Client.Modes.League;

public sealed class LeagueTile() : PvpTile(800300037, enEnterWinStyle.JJLS, "ACTIVITY_TITLE_1069")
{
    public override void Open() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_JxAthleticsLeague);
}
