namespace Fernreach.Client.Modes.Pvp;

/// <summary>The gyms' table, status and rankings.</summary>
public partial class JxPVPRoadMuseumDataMgr : Singleton<JxPVPRoadMuseumDataMgr> { }
