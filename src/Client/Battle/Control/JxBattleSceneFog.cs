namespace Fernreach.Client.Battle.Control;

/// <summary>Gives the arenas with a far horizon their haze.</summary>
public class JxBattleSceneFog : Component
{
    public string m_mapName = "";

    public static void F_SetFog(string? battleSceneName)
    {
        Fog? fog = battleSceneName switch
        {
            "RBNG_BattleScene_Plane" or "RBNG_BattleScene_RockMountain" or "RB2_BattleScene_RockMountain" => new(
                FogMode.ExponentialSquared,
                new(0.4765625f, 0.71875f, 0.86328125f),
                0.01f
            ),
            "RBNG_BattleScene_SnowMountain" => new(FogMode.Exponential, new(0.6015625f, 0.8125f, 0.9375f), 0.01f),
            "RBNG_BattleScene_Beach" or "RB_BattleScene_Beach" => new(
                FogMode.ExponentialSquared,
                new(0.40234375f, 0.640625f, 0.87890625f),
                0.015f
            ),
            _ => null,
        };
        if (fog is { } haze)
            Atmosphere.Fog = haze;
    }

    // Not sooner: the arena's sky sets the air as it wakes.
    protected override void OnStart()
    {
        F_SetFog(m_mapName);
        Tint(UIWeatherMgr.CurrentLight);
    }

    private void Tint(Color light)
    {
        foreach (var sun in GetAllInChildren<Light>())
            sun.Color *= light;
        // The ground is drawn as it is, whatever the sun does.
        if (light != Color.White)
            foreach (var ground in GetAllInChildren<GroundDisc>())
                ground.Color *= light;
        (Atmosphere.Zenith, Atmosphere.Horizon) = (Atmosphere.Zenith * light, Atmosphere.Horizon * light);
        Atmosphere.Fog = Atmosphere.Fog with { Color = Atmosphere.Fog.Color * light };
    }
}
