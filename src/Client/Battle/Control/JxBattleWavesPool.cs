namespace Fernreach.Client.Battle.Control;

/// <summary>The units of one wave of a side. A side fights with one pool at a time.</summary>
public class JxBattleWavesPool
{
    public enum State
    {
        E_IDLE,
        E_IN_BATTLE,
        E_ALL_DEAD,
        E_MAX,
    }

    public int m_index;
    public JxBattlePlayerEntity? m_ownerPlayer;
    public State m_state;
    public List<JxCharacterEntity> m_characterList = [];

    public JxCharacterEntity Lead => m_characterList[0];

    /// <summary>Neither on the field nor fainted.</summary>
    public bool IsUsable => m_state == State.E_IDLE;

    [Unused]
    public void SetPlayerEntity(JxBattlePlayerEntity side) => m_ownerPlayer = side;

    [Unused]
    public JxBattlePlayerEntity? GetPlayerEntity() => m_ownerPlayer;

    public void SetCurrWavePool() => m_ownerPlayer?.SetCurrWavePool(this);
}
