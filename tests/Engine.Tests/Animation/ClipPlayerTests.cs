/*
 * Drives a ClipPlayer on an instance of the sample model through GameLoop steps and checks timing,
 * events and poses. HeadHeight reads the resulting pose, and the nested Listener records the
 * clip's events in order. The last test builds its own object from KeyedTrack components instead
 * of using the model.
 */
namespace Fernreach.Engine.Tests.Animation;

public sealed class ClipPlayerTests : EngineTest
{
    /// <summary>
    /// An eighth of a second is exact in binary, so sums of steps hit the expected times without
    /// rounding.
    /// </summary>
    private const float Step = 0.125f;

    private readonly ClipPlayer _player;

    public ClipPlayerTests() => _player = SampleModel.Asset.Instantiate().Require<ClipPlayer>();

    private float HeadHeight
    {
        // Pose is called first so that the head's position belongs to the player's present time.
        get
        {
            _player.Pose();
            return _player.Object.FindDeep("Head")!.Position.Y;
        }
    }

    /// <summary>
    /// At speed 2 the one-second clip takes 0.5 seconds: it still plays at 0.375, and the next step
    /// ends it.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0.5f)]
    public void A_clip_played_once_ends_on_time_and_keeps_its_last_pose(float speed, float seconds)
    {
        var heard = _player.Object.Add<Listener>().Heard;
        _player["nod"]!.Speed = speed;
        _player.Play("nod");
        GameLoop.StepFor(seconds - Step, Step);
        Assert.True(_player.IsPlaying("nod"));

        GameLoop.Step(Step);
        Assert.False(_player.IsPlaying());
        Assert.Equal(4, HeadHeight);
        Assert.Equal(["halfway", "end"], heard);
    }

    [Fact]
    public void A_loop_sends_its_events_in_every_round_and_can_be_let_run_out()
    {
        var heard = _player.Object.Add<Listener>().Heard;
        _player.Play("nod");
        _player.Loop = true;
        GameLoop.StepFor(2.25f, Step);
        // The normalized time counts whole rounds too. At 2.25 the third round has not reached its
        // halfway event, hence two pairs.
        Assert.Equal(2.25f, _player["nod"]!.NormalizedTime);
        Assert.Equal(["halfway", "end", "halfway", "end"], heard);

        // Without the loop the current round is still finished: 2.75 plays on, and 3.0 ends it.
        _player.Loop = false;
        GameLoop.StepFor(0.5f, Step);
        Assert.True(_player.IsPlaying("nod"));
        GameLoop.StepFor(0.25f, Step);
        Assert.False(_player.IsPlaying());
    }

    [Fact]
    public void A_cross_fade_blends_from_the_pose_on_show()
    {
        // One step from 0.99 passes the end, so the fade starts from the last pose at height 4.
        // Halfway to the idle height of 3 gives 3.5.
        _player["nod"]!.NormalizedTime = 0.99f;
        _player.Play("nod");
        GameLoop.Step(Step);
        Assert.False(_player.CrossFade("unknown", 1));
        _player.CrossFade("idle", 1);
        GameLoop.StepFor(0.5f, Step);
        Assert.Equal(3.5f, HeadHeight);
        GameLoop.StepFor(0.5f, Step);
        Assert.Equal(3, HeadHeight);
    }

    [Fact]
    public void Declared_keys_move_their_object_and_start_again_on_activation()
    {
        var chest = SceneObject.CreatePrototype("Chest");
        chest.Add<ClipPlayer>().DefaultClip = "open";
        var lid = new SceneObject("Lid", chest) { LocalPosition = new(5, 0, 0) };
        // Move keys are offsets from the object's own place, so (5, 0, 0) ends at (5, 2, 0). A
        // single number counts for all three axes.
        lid.Add<KeyedTrack>(track => (track.Clip, track.Move, track.Grow) = ("open", "0: 0; 0.5: 0 2 0", "0: 1; 1: 3"));
        chest.EnterScene();

        GameLoop.StepFor(2, Step);
        Assert.Equal((new Vector3(5, 2, 0), new Vector3(3)), (lid.LocalPosition, lid.LocalScale));
        chest.SetActive(false);
        chest.SetActive(true);
        Assert.Equal(new Vector3(5, 0, 0), lid.LocalPosition);
    }

    private sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        public void OnHalfway() => Heard.Add("halfway");

        public void OnEnd() => Heard.Add("end");
    }
}
