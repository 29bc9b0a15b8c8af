/*
 * Puts the test collections in the order in which they are to start. A collection is ranked by the
 * first entry of a fixed list whose full type name occurs in its display name, and one that
 * matches no entry ranks behind the whole list.
 */
using Fernreach.Journeys.Battle;
using Fernreach.Journeys.Login;
using Fernreach.Journeys.Quests.Story;
using Fernreach.Journeys.Robustness;
using Xunit.Sdk;
using Xunit.v3;

namespace Fernreach.Journeys;

/// <summary>Starts the journeys that take a minute or more before all others, or they would go on alone at the end.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    private static readonly Type[] Long =
    [
        typeof(RealWindowJourneys),
        typeof(KillJourneys),
        typeof(StoryJourneys),
        typeof(OvernightJourneys),
        typeof(MonkeyJourneys),
        typeof(ButtonJourneys),
        typeof(SoakJourneys),
        typeof(AccountChangeJourneys),
    ];

    /// <summary>
    /// FindIndex gives -1 for a collection not listed, which becomes 8, the length of the list:
    /// StoryJourneys ranks 2, an unlisted class 8. OrderBy is stable, so equals keep their incoming
    /// order.
    /// </summary>
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections)
        where T : ITestCollection =>
        [
            .. collections.OrderBy(collection =>
                Array.FindIndex(Long, type => collection.TestCollectionDisplayName.Contains(type.FullName!))
                    is >= 0
                        and var place
                    ? place
                    : Long.Length
            ),
        ];
}
