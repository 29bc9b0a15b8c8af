/*
 * Holds starting values for movement: a limit of 16.5 on X, whole-number speeds, and the initial
 * facings and states. The fields are writable, so a value set on an instance replaces the default
 * for its later readers.
 */
namespace Fernreach.Client.Core.Singletons;

/// <summary>Default values for moving in a view from the side.</summary>
public class JxOtherDataMgr : JxSingleton<JxOtherDataMgr>
{
    public float m_MoveMax_X = 16.5f;
    public PlayerTowards m_PlayerTowards = PlayerTowards.PLAYER_RIGHT;
    public PetTowards m_PetTowards = PetTowards.PET_RIGHT;
    public int m_MoveSpeedX_Run = 3;
    public int m_MoveSpeedY_Run = 4;
    public int m_MoveSpeedMouse_Run = 5;
    public int m_MoveSpeedpet_Run = 5;
    public PlayerStatus m_PlayerPlayerStatus = PlayerStatus.PLAYER_IDLE;
    public RegnStatus m_RegnStatus = RegnStatus.REGN_NO_NOVIP;
}
