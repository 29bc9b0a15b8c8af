namespace Fernreach.Client.Modes.Stages;

/// <summary>The tiles of the mode hub: up to <see cref="JYFB"/> on the PvE page, the rest on the PvP page.</summary>
public enum enEnterWinStyle
{
    None = -1,
    XLJ,
    GJZL,
    SDTH,
    SSLQ,
    TEAM_PVE,
    SSSL,
    JBFB,
    JYFB,
    DZZX,
    LMDS,
    HJDZ,
    XZDD,
    DGZB,
    TEAM_PVP,
    JDLS,
    JJLS,
    GQTZ,
    GPDZ,
    BZC,
    MAX,
}
