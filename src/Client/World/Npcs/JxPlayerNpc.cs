namespace Fernreach.Client.World.Npcs;

/// <summary>A scene's own NPC who stands for another player's team in the champion tower.</summary>
public sealed class JxPlayerNpc : JxNpc
{
    /// <summary>The opponent has been beaten.</summary>
    public bool isCarnet;

    [Unused]
    public int index;

    [Unused]
    public ChampionTarget? MChampionTarget { get; set; }

    public override void ResetCollider()
    {
        m_SelfTrigger?.Enabled = isCarnet;
        m_BlockTrigger?.Enabled = !isCarnet;
    }
}
