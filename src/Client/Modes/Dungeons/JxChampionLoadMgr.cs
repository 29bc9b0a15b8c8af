/*
 * Carries the card list and the target of the champion tower; the list exists from the start,
 * while the target may be null.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The way into the champion tower.</summary>
public partial class JxChampionLoadMgr
{
    public static void EnterScene() => Pending.Feature();

    public static JxChampionLoadMgr? instance => Pending.Feature<JxChampionLoadMgr?>(null);

    public List<Card> cardList { get; } = [];
    public ChampionTarget? mChampionTarget { get; set; }
}
