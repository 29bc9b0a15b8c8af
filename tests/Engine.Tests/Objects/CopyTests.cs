/*
 * Checks what SceneObject copying does with fields, references and event handlers, using a Row
 * component that holds them in several forms. References to objects inside the copied tree must
 * lead to their counterparts in the copy, while references to outside objects stay. Copying a
 * prototype is compared with copying an object that already runs.
 */
namespace Fernreach.Engine.Tests.Objects;

public class CopyTests : EngineTest
{
    [Fact]
    public void A_copy_has_its_fields_remapped_before_it_is_created()
    {
        var outside = new SceneObject("outside");
        var source = SceneObject.CreatePrototype("Row").Add<Row>();
        var icon = new SceneObject("Icon", source.Object);
        (source.Parts, source.Named["icon"], source.Link) = ([icon, outside], icon, new() { Target = icon });
        source.Secret = 7;
        source.Pairs = [(icon, 1), (outside, 2)];

        var copy = source.Instantiate();
        var copiedIcon = copy.Object.Child("Icon");
        Assert.Equal("Row(Clone)", copy.Object.Name);
        Assert.Equal([copiedIcon, outside], copy.PartsAtCreation);
        Assert.Equal((copiedIcon, copiedIcon, 7), (copy.Named["icon"], copy.Link!.Target, copy.Secret));
        Assert.Equal([(copiedIcon, 1), (outside, 2)], copy.Pairs);
        // Row fills this in OnCreate, so an empty array shows that OnCreate did not run for the
        // prototype.
        Assert.Empty(source.PartsAtCreation);
        Assert.Equal([copy], Scene.FindAll<Row>(includeInactive: true));
    }

    [Fact]
    public void A_copy_of_a_running_object_keeps_template_handlers_and_drops_what_code_added()
    {
        var template = SceneObject.CreatePrototype("Row").Add<Row>();
        template.Clicked += template.Count;
        // The lambda reaches the template through a captured variable, so the copy must redirect
        // that as well as the target of the method handler above.
        template.Clicked += () => template.Count();
        var first = template.Instantiate();
        first.Clicked += first.Count;
        first.Secret = 7;

        var second = first.Instantiate();
        second.Clicked!();
        // Both template handlers count on the second copy. The handler and the Secret given to the
        // running first copy are not passed on.
        Assert.Equal((0, 0, 2), (template.Clicks, first.Clicks, second.Clicks));
        Assert.Equal(0, second.Secret);
    }

    [Copied]
    private sealed class Link
    {
        public SceneObject? Target;
    }

    private sealed class Row : Component
    {
        public List<SceneObject> Parts = [];
        public readonly Dictionary<string, SceneObject> Named = [];
        public (SceneObject Part, int Rank)[] Pairs = [];
        public Action? Clicked;
        public int Clicks;
        internal int Secret;
        internal SceneObject[] PartsAtCreation = [];

        public Link? Link { get; set; }

        public void Count() => Clicks++;

        /// <summary>
        /// Takes a snapshot, so the test can tell that Parts was already remapped when OnCreate
        /// ran.
        /// </summary>
        protected override void OnCreate() => PartsAtCreation = [.. Parts];
    }
}
