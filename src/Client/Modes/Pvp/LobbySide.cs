/*
 * Fills one player's side of a lobby from a PVPPlayer or from separate values, or shows the side
 * as empty. ShowPlayer chains hero, team and standing, and the empty views reuse the same steps
 * with blank values. The standing lines and their alpha carry over between calls, so ShowStanding
 * turns both back on and the empty views must dim or hide them after it.
 */
namespace Fernreach.Client.Modes.Pvp;

/// <summary>One player in a lobby: the hero, the standing and the team. The kit's "LobbySide" lays it out.</summary>
public sealed class LobbySide : Component
{
    private const float NobodysAlpha = 0.6f;

    [Bound]
    private Label m_nameLabel = null!,
        m_IntegralInfo = null!,
        m_RankingInfo = null!,
        m_RankName = null!;

    [Bound]
    private Sprite m_gradeSprite = null!;

    [Bound]
    private Grid m_grid = null!;

    [Bound]
    private SceneObject m_avatarRoot = null!,
        m_NoRoleShow = null!;

    /// <summary>Score and place.</summary>
    [Bound]
    private readonly List<SceneObject> m_standing = [];

    public void ShowHero(string name, string? modelName)
    {
        m_nameLabel.Text = name;
        m_NoRoleShow.SetActive(false);
        m_avatarRoot.DestroyChildren();
        // The rotation is set only if an object came back; a null result leaves the root empty.
        JxCommonFunctionMgr.Instance.GetPlayerObj(modelName, m_avatarRoot)?.LocalRotation = Quaternion.Identity;
    }

    public void ShowTeam(IReadOnlyList<Card> team) => m_grid.ShowTeam(team);

    public void ShowStanding(int score, int ranking, int level, string gradeName)
    {
        (m_IntegralInfo.Text, m_RankingInfo.Text) = ($"{score}", PvpViews.PlaceText(ranking));
        (m_gradeSprite.SpriteName, m_RankName.Text) = (PvpViews.BadgeOf(level), gradeName);
        m_standing.ForEach(line => line.SetActive(true));
        SetStandingAlpha(1);
    }

    /// <summary>For a contest without grades.</summary>
    public void ShowBadge(string spriteName) => m_gradeSprite.SpriteName = spriteName;

    public void ShowPlayer(PVPPlayer player, string gradeName)
    {
        ShowHero(player.name, player.modelName);
        ShowTeam(player.defCards);
        ShowStanding(player.score, player.ranking, player.pvpLevel, gradeName);
    }

    public void ShowNobody()
    {
        m_nameLabel.Text = Localization.Get("No_Role_Information");
        m_NoRoleShow.SetActive(true);
        m_avatarRoot.DestroyChildren();
        ShowTeam([]);
        ShowStanding(0, 0, 0, "");
        // Must follow ShowStanding, which switches these lines on.
        m_standing.ForEach(line => line.SetActive(false));
    }

    /// <summary>As a ladder does: with a standing of nought.</summary>
    public void ShowNobodyRanked()
    {
        ShowNobody();
        // Brings back the lines that ShowNobody has just hidden.
        ShowStanding(0, 0, 0, Localization.Get("No_Information"));
        // PlaceText turns place 0 into a localized text, so the digit is written over it.
        m_RankingInfo.Text = "0";
        // Comes last because ShowStanding resets the alpha to 1.
        SetStandingAlpha(NobodysAlpha);
    }

    private void SetStandingAlpha(float alpha) => (m_IntegralInfo.Alpha, m_RankingInfo.Alpha) = (alpha, alpha);
}
