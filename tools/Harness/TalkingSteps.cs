namespace Fernreach.Harness;

/// <summary>Steps for dealing with the people of the world.</summary>
public static class TalkingSteps
{
    public const int Professor = 110410001;
    public const int TownNurse = 110410002;
    public const int FirstTrainer = 110400101;
    public const int Angler = 110410008;

    /// <summary>Walks up to an NPC, taps the button over their head and waits for their first line.</summary>
    public static Game TalkTo(this Game game, int npcId)
    {
        game.OnFoot().WalkToNpc(npcId).Pass(1);
        var mark = $"{npcId}/InteractionFlagBtn";
        return game.Click(game.CanClick(mark) ? mark : $"{npcId}/InteractionBtn2").InTalk();
    }

    public static Game InTalk(this Game game) => game.WaitFor(() => !JxTopDialog.IsInIdle());

    /// <summary>Taps through a talk until it ends or a task's panel appears.</summary>
    public static Game HearOut(this Game game)
    {
        const int MostTaps = 40;
        game.InTalk().Pass(0.3f);
        for (
            var taps = 0;
            taps < MostTaps && !game.Read(JxTopDialog.IsInIdle) && !game.Sees("TaskDescPanel/Name");
            taps++
        )
            game.ClickAt(new(200, 100)).Step(3);
        return game;
    }

    /// <summary>Borrows the angler's rod until something bites that wants a battle, and waits for the first command.</summary>
    public static Game Fish(this Game game)
    {
        do game.TalkTo(Angler)
            .HearOut()
            .Click("QueryWindow_UI_Root/Confirm")
            .WaitUntil(() => HasBitten() || game.Sees("lost purse"), "a bite");
        while (!HasBitten());
        return game.AtCommand();

        bool HasBitten() => game.Read(JxBattleManager.IsInBattleScene);
    }
}
