namespace Fernreach.Client.Battle.Rules;

/// <summary>The kinds of field effect. Each has the value of the status kind that lays it.</summary>
public enum JxFieldBufferType
{
    JxFieldBuffer_QuickGuard = 5005,
    JxFieldBuffer_CraftyShield = 5007,
    JxFieldBuffer_Mist = 5008,
    JxFieldBuffer_Reflect = 6001,
    JxFieldBuffer_LightScreen = 6002,
    JxFieldBuffer_Safeguard = 6003,
    JxFieldBuffer_Uproar = 6004,
    JxFieldBuffer_TrickRoom = 6005,
    JxFieldBuffer_WonderRoom = 6006,
    JxFieldBuffer_MagicRoom = 6007,
    JxFieldBuffer_ElectricTerrain = 6008,
    JxFieldBuffer_GrassyTerrain = 6009,
    JxFieldBuffer_MistyTerrain = 6010,
    JxFieldBuffer_MudSport = 6011,
    JxFieldBuffer_WaterSport = 6012,
    JxFieldBuffer_Spikes = 6013,
    JxFieldBuffer_Gravity = 6014,
    JxFieldBuffer_Tailwind = 6015,
    JxFieldBuffer_LuckyChant = 6016,
    JxFieldBuffer_ToxicSpikes = 6017,
    JxFieldBuffer_StealthRock = 6018,
    JxFieldBuffer_MatBlock = 9003,
    JxFieldBuffer_StickyWeb = 9004,
}

/// <summary>One field effect on one side. An effect of the whole field has one of these on every side.</summary>
public sealed class JxFieldBuffer(int duration, int startround, JxFieldBufferType type, JxCharacterEntity? creater)
{
    public readonly JxCharacterEntity? m_creater = creater;
    private int m_startRound = startround;

    public JxFieldBufferType FieldBufType { get; } = type;
    public int DurationRound { get; private set; } = duration;

    /// <summary>How many times it was laid.</summary>
    public int Level { get; private set; } = 1;

    public void ResetDuration(int duration, int startround)
    {
        DurationRound = duration;
        Level++;
        if (startround != 0)
            m_startRound = startround;
    }

    public bool IsTimeOut(int curround) => curround >= DurationRound + m_startRound - 1;
}
