namespace Fernreach.Client.App.Interface;

/// <summary>
/// Keeps what comes from outside until the player can have it. Whatever opens a window, loads a map or tells news without the player having
/// asked for it goes through <see cref="WhenFree"/>.
/// </summary>
public static partial class Attention
{
    /// <summary>After this long the log tells what is kept from the player, and by what.</summary>
    private const float SecondsToLog = 60;

    private static readonly List<Visit> Waiting = [];
    private static Routine? _delivery;

    /// <summary>Runs something at once if the player is free, else as soon as they are: in order, and one at a time.</summary>
    public static void WhenFree(Action come) => Run(WhatHasPlayer, come);

    /// <summary>For what can wait until the player has nothing better to do: an offer, a calendar.</summary>
    public static void AtLeisure(Action come) => Run(WhatHurriesPlayer, come);

    /// <summary>For a notice that may come over a window, but neither over a battle nor in the place of another question.</summary>
    public static void BetweenQuestions(Action come) => Run(WhatAsksPlayer, come);

    /// <summary>For the thanks for a payment: over the shop if the player is still there, and in the place of no other question.</summary>
    public static void AfterPayment(Action come) => Run(JxSdkMgr.IsBuying ? WhatAsksPlayer : WhatHasPlayer, come);

    /// <summary>For what the player has waited for, over whatever they read meanwhile, but not over a scene or a talk.</summary>
    public static void AfterScene(Action come) => Run(WhatIsPlayed, come);

    /// <summary>For what the player has asked for, or must not stay out of: it waits for the end of a battle only.</summary>
    public static void AfterBattle(Action come) => Run(WhatIsFought, come);

    /// <summary>For what happens on the map, such as a fight or a scene there: once the player has arrived, and is out of the last battle.</summary>
    public static void OnArrival(Action come) => Run(WhatDelaysArrival, come);

    /// <summary>For what begins in the world before the player's eyes, on the way too: over no battle, talk or window.</summary>
    public static void InWorld(Action come) => Run(WhatHidesWorld, come);

    /// <summary>For a line that passes by itself: not in a battle, scene or talk, and not before the last one has been read.</summary>
    public static void InPassing(Action tell) => Run(WhatIsHeard, tell);

    /// <summary>Runs something once nothing holds it up, for those few that none of the above fits.</summary>
    /// <param name="whatHoldsUp">Names for the log what must end first; null if nothing must.</param>
    public static void Run(Func<string?> whatHoldsUp, Action come)
    {
        if (!Waiting.Exists(other => other.WhatHoldsUp == whatHoldsUp) && whatHoldsUp() is null)
        {
            Visitors.OpenUninvited(come);
            return;
        }
        Waiting.Add(new(whatHoldsUp, come));
        if (_delivery is not { IsDone: false })
            _delivery = JxAppManager.v_Instance.StartRoutine(Deliver());
    }

    /// <summary>Called as the player leaves, when nothing of theirs may follow them to the login window, and again once they are there.</summary>
    [ForgetsPlayer]
    internal static void ForgetPlayer()
    {
        _delivery?.Stop();
        Waiting.Clear();
        (_lastBusy, _lastInScene) = (0, 0);
    }

    private static IEnumerator Deliver()
    {
        while (Waiting.Count > 0)
        {
            // What one of them opens is on the screen in the next frame, and the others wait for it.
            yield return null;
            int next = Waiting.FindIndex(visit => visit.WhatHoldsUp() is null);
            if (next < 0)
            {
                Waiting.ForEach(visit => visit.LogIfLong());
                continue;
            }
            var come = Waiting[next].Come;
            Waiting.RemoveAt(next);
            Log.Guard(() => Visitors.OpenUninvited(come), JxAppManager.v_Instance);
        }
    }

    /// <summary>Something that waits for the player.</summary>
    private sealed record Visit(Func<string?> WhatHoldsUp, Action Come)
    {
        private readonly float _since = Clock.RealTime;
        private bool _isLogged;

        /// <summary>The class that it comes from, also if it was written as a lambda.</summary>
        private string Sender
        {
            get
            {
                var type = Come.Method.DeclaringType!;
                while (type.DeclaringType is { } outer)
                    type = outer;
                return type.Name;
            }
        }

        public void LogIfLong()
        {
            if (_isLogged || Clock.RealTime - _since < SecondsToLog)
                return;
            _isLogged = true;
            Log.Info($"{Sender} has waited for a minute for the end of {WhatHoldsUp()?.Replace("(Clone)", "")}.");
        }
    }
}
