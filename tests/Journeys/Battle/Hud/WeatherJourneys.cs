/*
 * Plays a wild or a royal battle, changes to one weather after another, and measures where each
 * effect sits in the scene. The ground must lie near height zero, and no emitter box except those
 * with the glow look may come closer to the camera than the least distance. NearestDepth gives
 * that distance for one emitter, and the test keeps the smallest.
 */
namespace Fernreach.Journeys.Battle.Hud;

public sealed class WeatherJourneys
{
    /// <summary>In metres. What is smaller than a cloud, and nearer than this, covers a good part of the picture.</summary>
    private const float LeastDistance = 1.5f;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Weather_reaches_the_ground_and_keeps_clear_of_the_camera(bool hasFourSides)
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        if (hasFourSides)
            game.MeetThree(ManySidedBattle.Royal);
        else
            game.FightWild();
        foreach (
            var weather in Enum.GetValues<BattleWeatherType>().Where(weather => weather != BattleWeatherType.BWNONE)
        )
        {
            int id = (int)weather;
            game.Run(() => WeatherMgr.Instance.ChangeToWeather((BattleWeatherType)id, false, WeatherMgr.INFINIT_ROUND));
            var (ground, nearest) = game.Read(() =>
            {
                var eye = Camera.Main!.Object;
                var sky = Scene.Find($"weatherEffectParent/{id}")!;
                // An effect with nothing but glowing emitters yields float.MaxValue here, so it
                // passes the distance check.
                return (
                    sky.Child("Ground").Position.Y,
                    sky.GetAllInChildren<ParticleEmitter>()
                        .Where(emitter => emitter.Look != ParticleLook.Glow)
                        .Select(emitter => NearestDepth(emitter, eye))
                        .DefaultIfEmpty(float.MaxValue)
                        .Min()
                );
            });
            Assert.InRange(ground, -0.3f, 0.3f);
            Assert.True(nearest > LeastDistance, $"{weather} comes within {nearest:0.0} m of the camera.");
        }
    }

    /// <summary>How far in front of the eye the nearest corner of an emitter's box lies.</summary>
    private static float NearestDepth(ParticleEmitter emitter, SceneObject eye)
    {
        float nearest = float.MaxValue;
        for (int corner = 0; corner < 8; corner++)
        {
            // The three bits of the number choose the sides of the box: corner 5 is binary 101,
            // which gives (0.5, -0.5, 0.5).
            var sides = new Vector3((corner & 1) - 0.5f, (corner >> 1 & 1) - 0.5f, (corner >> 2) - 0.5f);
            // Depth is measured along the level part of the view, so the camera's tilt does not
            // count, and a corner behind the eye comes out negative.
            var depth = Vector3.Dot(
                emitter.Object.TransformPoint(emitter.Area * sides) - eye.Position,
                eye.Forward.WithY(0).Normalized
            );
            nearest = Math.Min(nearest, depth);
        }
        return nearest;
    }
}
