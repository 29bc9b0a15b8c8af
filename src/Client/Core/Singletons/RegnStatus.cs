namespace Fernreach.Client.Core.Singletons;

/// <summary>Whether the player has signed in for today, and with which privileges.</summary>
public enum RegnStatus
{
    REGN_NO_NOVIP,
}
