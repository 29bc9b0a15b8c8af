/*
 * Prepares the shared creature store and team data for the tests derived from it. The constructor
 * loads the texts and the local tables; Dispose clears what a test put in as server data, because
 * both objects outlive the test. Events named through Record are written into Heard in the order
 * they arrive.
 */
namespace Fernreach.Client.Tests.Creatures;

/// <summary>Tests on the shipped creature tables and an empty store.</summary>
public abstract class CreatureTest : EngineTest
{
    /// <summary>
    /// Tests reach later stages of a chain by adding to its first id, as in Frondeer + 1.
    /// </summary>
    protected const int Frondeer = 170100001;
    protected const int Kilnail = 170100004;
    protected const int Furnasc = 170100005;
    protected const int Calderax = 170100006;
    protected const int MegaCalderax = 170100201;
    protected const int Tuftle = 170100010;
    protected const int Gourdle = 170100043;

    private readonly BusListeners _listeners = new();

    protected CreatureTest()
    {
        WidgetAssets.EnsureTexts();
        Store.LoadLocalCharacterData();
    }

    protected static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;
    protected static JxTeamsData Teams => JxTeamsData.SharedInstance;
    protected List<string> Heard { get; } = [];

    public override void Dispose()
    {
        // Listeners go first, so that clearing the data cannot reach them.
        _listeners.Clear();
        Store.ClearServerData();
        Teams.ClearServerData();
        base.Dispose();
    }

    protected static Card Creature(long id, int species = Kilnail, int level = 5) =>
        new()
        {
            id = id,
            cardId = species,
            level = level,
            hp = 1,
        };

    protected void Record(JxMacro happening, string word) => _listeners.Add(happening, () => Heard.Add(word));

    /// <summary>
    /// T has to be the type that is broadcast, since Messenger passes over listeners of another
    /// type.
    /// </summary>
    protected void Record<T>(JxMacro happening, Func<T, string> word) =>
        _listeners.Add<T>(happening, value => Heard.Add(word(value)));
}
