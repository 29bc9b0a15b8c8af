/*
 * Places colliders in a scene, advances it by fixed steps and checks trigger events, the sliding
 * of CharacterMover and ray hits. Box builds the scenery, and the nested Listener joins the events
 * it hears into one string, so a comparison checks their order and number together. Trigger events
 * are looked for after a GameLoop step, whereas Move and the ray queries give their results at
 * once.
 */
namespace Fernreach.Engine.Tests.Collisions;

public class CollisionTests : EngineTest
{
    /// <summary>
    /// The four places should give nothing, enter, stay and exit in turn. The last is a jump of 50
    /// units, with no step in between at which the shapes part.
    /// </summary>
    [Theory]
    [InlineData(typeof(BoxCollider), typeof(BoxCollider))]
    [InlineData(typeof(BoxCollider), typeof(CharacterMover))]
    [InlineData(typeof(SphereCollider), typeof(BoxCollider))]
    [InlineData(typeof(CapsuleCollider), typeof(SphereCollider))]
    public void Both_sides_hear_of_an_overlap_even_after_a_teleport(Type triggerShape, Type bodyShape)
    {
        var zone = new SceneObject { LocalEulerAngles = new(0, 45, 0) }.Add<Listener>();
        ((Collider)zone.Object.Add(triggerShape)).IsTrigger = true;
        // This box overlaps both objects but is neither trigger nor body, so it must add nothing
        // to what they hear.
        Box(Vector3.Zero, Vector3.One);
        var walker = new SceneObject().Add<Listener>();
        ((Collider)walker.Object.Add(bodyShape)).IsBody = true;

        // The first place is inside the box around the trigger, but outside the trigger itself.
        foreach (var place in new Vector3[] { new(0.95f, 0, 0.95f), new(0.8f, 0, 0), Vector3.Zero, new(50, 0, 0) })
        {
            walker.Object.Position = place;
            GameLoop.Step(Clock.FixedDelta);
        }
        Assert.Equal(("enter stay exit ", "enter stay exit "), (zone.Heard, walker.Heard));
    }

    [Fact]
    public void A_flying_trigger_touches_what_stands_still()
    {
        var target = Box(new(5, 0, 0), Vector3.One).Object.Add<Listener>();
        var shot = Box(Vector3.Zero, Vector3.One);
        shot.IsTrigger = true;
        // This step settles both boxes while they are apart, so the overlap below comes from the
        // trigger's move alone. Neither box is marked as a body.
        GameLoop.Step(Clock.FixedDelta);
        shot.Object.Position = new(4.5f, 0, 0);
        GameLoop.Step(Clock.FixedDelta);
        Assert.Equal("enter ", target.Heard);
    }

    [Fact]
    public void Overlaps_last_while_both_sides_rest_and_end_when_scenery_moves_away()
    {
        var walker = new SceneObject().Add<CharacterMover>().Object.Add<Listener>();
        GameLoop.Step(Clock.FixedDelta);
        var zone = Box(Vector3.Zero, Vector3.One);
        GameLoop.Step(Clock.FixedDelta);
        // Nothing moves here: the box turns into a trigger around a resting mover. The three steps
        // give enter, stay, stay, and moving the zone away gives exit.
        zone.IsTrigger = true;
        GameLoop.StepFor(3 * Clock.FixedDelta, Clock.FixedDelta);
        zone.Object.Position = new(50, 0, 0);
        GameLoop.Step(Clock.FixedDelta);
        Assert.Equal("enter stay stay exit ", walker.Heard);
    }

    [Fact]
    public void A_mover_slides_along_a_thin_wall_passes_triggers_and_lands_on_the_ground()
    {
        Box(new(5, 1, 0), new(0.1f, 2, 100));
        Box(new(2, 1, 0), new(1, 2, 100)).IsTrigger = true;
        Box(new(4, 0, 10), new(4, 0.4f, 4));
        var mover = new SceneObject().Add<CharacterMover>();
        // A single move of 20 must not jump the wall, whose near face is at 4.95. The mover stops
        // half a unit before it at 4.45, keeps its z of 10 and stands on the low box, whose top is
        // at 0.2.
        mover.Move(new(20, 0, 10));
        Assert.True(
            Vector3.Distance(new(4.45f, 0.2f, 10), mover.Object.Position) < 0.01f,
            mover.Object.Position.ToString()
        );

        // The low box ends at z = 12, so at z = 15 the mover hangs in the air until it is moved
        // down. No box lies below it there, and it lands at height 0.
        mover.Move(new(0, 0, 5));
        Assert.False(mover.IsGrounded);
        mover.Move(new(0, -1000, 0));
        Assert.True(mover.IsGrounded);
        Assert.Equal(0f, mover.Object.Position.Y, 1e-4f);
    }

    [Fact]
    public void A_mover_does_not_squeeze_through_a_gap_narrower_than_itself()
    {
        // The boxes leave a gap from z = -0.3 to 0.3, narrower than the mover's width of 1. Its
        // round side meets their corners at about x = 2.5 - 0.4 = 2.1, although the moves add up
        // to 15.
        Box(new(3, 1, 5.3f), new(1, 2, 10));
        Box(new(3, 1, -5.3f), new(1, 2, 10));
        var mover = new SceneObject().Add<CharacterMover>();
        for (int i = 0; i < 50; i++)
            mover.Move(new(0.3f, 0, 0));
        Assert.InRange(mover.Object.Position.X, 1.8f, 2.5f);
    }

    [Fact]
    public void Rays_find_the_nearest_collider_of_the_wanted_layers()
    {
        Box(new(0, 0, 10), Vector3.One).Object.Layer = 4;
        new SceneObject { Position = new(0.3f, 0, 5) }.Add<SphereCollider>();
        new SceneObject { Position = new(0, 0, 20) }
            .Add<MeshCollider>()
            .SetTriangles([new(-1, -1, 0), new(1, -1, 0), new(0, 1, 0)], [0, 1, 2]);
        Box(Vector3.Zero, Vector3.One);
        var ray = new Ray(Vector3.Zero, Vector3.Forward);

        // The ray passes the sphere 0.3 off its centre, so it enters at 5 - 0.4 = 4.6. The box
        // around the ray's origin is not reported.
        Assert.Equal([4.6f, 9.5f, 20f], Physics.RaycastAll(ray).Select(hit => MathF.Round(hit.Distance, 2)));
        Assert.True(Physics.Raycast(ray, out var hit, layerMask: 1 << 4));
        Assert.Equal(new(0, 0, 9.5f), hit.Point);
        // The limit of 4 ends the ray before the sphere at 4.6.
        Assert.False(Physics.Raycast(ray, out _, maxDistance: 4f));
    }

    private static BoxCollider Box(Vector3 center, Vector3 size) =>
        new SceneObject { Position = center }.Add<BoxCollider>(box => box.Size = size);

    private sealed class Listener : Component
    {
        public string Heard = "";

        protected override void OnTriggerEnter(Collider other) => Heard += "enter ";

        protected override void OnTriggerStay(Collider other) => Heard += "stay ";

        protected override void OnTriggerExit(Collider other) => Heard += "exit ";
    }
}
