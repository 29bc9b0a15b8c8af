namespace Fernreach.Client.Battle.Units;

/// <summary>What a carried berry does, by the effect id of its medicine row.</summary>
public enum BerriesType
{
    BERRIES_AddHp = 4012,
    BERRIES_CureParalysis = 4013,
    BERRIES_CureBurn = 4014,
    BERRIES_CureFreeze = 4015,
    BERRIES_CurePoision = 4016,
    BERRIES_CureSleep = 4017,
    BERRIES_CureEverything = 4018,
}
