/*
 * Wraps a FormationBoard to edit one team and reports the result only if it changed.
 * CreateFormationChangeFairPvp opens the window with creatures at the fair level, InitData sets up
 * the board and remembers the starting text, and Close compares, stores, calls back and destroys
 * the window.
 */
namespace Fernreach.Client.Creatures.Teams;

/// <summary>Edits the team of fair battles, and saves it on closing.</summary>
public class JxFormationChangeWindow : Component
{
    [Bound]
    public FormationBoard m_board = null!;

    private TeamType mTeamType;
    private Callback<string>? mChangeCallback;
    private string mFirstTeamStr = "";

    /// <summary>
    /// Built without gaps, so an empty place between two members is no change, but a different
    /// order is.
    /// </summary>
    private string TeamText => FormationText.Write(m_board.Placed.Select(card => card.id));

    public static void CreateFormationChangeFairPvp(Callback<string>? callback)
    {
        var window = _Create();
        window.InitData(
            TeamType.E_TYPE_FAIT,
            FormationBoard.AtFairLevel(JxTeamsData.SharedInstance.GetFairPvpTeamCardList()),
            Offer(),
            callback
        );
        // Replaces the fixed list from InitData, so that each redraw asks for the creatures the
        // player has by then.
        window.m_board.Offer = Offer;

        static List<Card> Offer() => FormationBoard.AtFairLevel(JxCharacterDataMgr.SharedInstance.GetPbCharacterList());
    }

    public static JxFormationChangeWindow _Create() =>
        ResourceMgr.CreateUiPrefab<JxFormationChangeWindow>("FormationChange_UI_Root");

    public void InitData(TeamType teamType, string formation, List<Card> candidates, Callback<string>? callback)
    {
        // Has to run before the assignment below, because the overload called here sets
        // mFirstTeamStr as well.
        InitData(teamType, JxTeamsData.OwnedAmong(FormationText.Members(formation)), candidates, callback);
        // A text that names creatures which have gone counts as changed, so that closing saves it without them.
        mFirstTeamStr = formation;
    }

    public void InitData(TeamType teamType, List<Card> formation, List<Card> candidates, Callback<string>? callback)
    {
        (mTeamType, mChangeCallback) = (teamType, callback);
        (m_board.Offer, m_board.NoHolderKey) = (() => candidates, "REAL_PVP_NO_FORMATION");
        m_board.Refusal = card => CreatureDuties.WhyNot(card, CreatureUse.Team);
        // Show draws with Offer and Refusal, so both are set before it; the starting text is read
        // after it, once the places are filled.
        m_board.Show(formation);
        mFirstTeamStr = TeamText;
    }

    [Unused]
    public void UpdateCardDataList(List<Card> candidates)
    {
        m_board.Offer = () => candidates;
        m_board.Redraw();
    }

    [Unused]
    public int GetFormationPetCount() => m_board.GetUpTeamTotal();

    private void Close()
    {
        if (TeamText != mFirstTeamStr)
        {
            // Only the fair team is rearranged here. For other types the callback is the only way
            // the new team gets out.
            if (mTeamType == TeamType.E_TYPE_FAIT)
                JxTeamsData.SharedInstance.Rearrange(
                    JxTeamsData.SharedInstance.GetFairPvpTeamInfo(),
                    FormationText.Members(TeamText)
                );
            // Runs after the stored team has been rearranged, and not at all if nothing changed.
            mChangeCallback?.Invoke(TeamText);
        }
        Object.Destroy();
    }
}
