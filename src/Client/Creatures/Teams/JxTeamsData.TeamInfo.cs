namespace Fernreach.Client.Creatures.Teams;

public partial class JxTeamsData
{
    /// <summary>
    /// One team, twice: as the server confirmed it, and as the player is arranging it. Positions count from 1; only an
    /// id above 0 names a creature, and an editor may mark a vacated position with -1.
    /// </summary>
    public class TeamInfo
    {
        public readonly TeamType m_teamType;
        public readonly Dictionary<int, long> m_heroList = [];
        public readonly Dictionary<int, long> m_cacheList = [];

        public TeamInfo(TeamType teamType)
        {
            m_teamType = teamType;
            Clear();
        }

        public void Clear()
        {
            m_heroList.Clear();
            m_cacheList.Clear();
            for (var pos = 1; pos <= FormationText.Places; pos++)
                m_heroList[pos] = m_cacheList[pos] = 0;
        }

        [Unused]
        public void UpdateCacheData(int pos, long serId) => m_cacheList[pos] = serId;

        [Unused]
        public void SetCacheData(TeamInfo teamInfo)
        {
            foreach (var (pos, serId) in teamInfo.m_cacheList)
                m_cacheList[pos] = serId;
        }

        /// <summary>Makes the arrangement the confirmed team.</summary>
        public void UpdateRealData()
        {
            for (var pos = 1; pos <= m_heroList.Count; pos++)
                m_heroList[pos] = m_cacheList.GetValueOrDefault(pos, m_heroList[pos]);
            if (m_teamType == TeamType.E_TYPE_PVE)
                Messenger.Broadcast(JxMacro.CST_UPDATE_TEAM_FORMATION);
        }

        [Unused]
        public bool IsChanged() => m_heroList.Any(place => m_cacheList.GetValueOrDefault(place.Key) != place.Value);

        /// <summary>Closes the gaps in the arrangement and gives it in the form that is sent.</summary>
        public Formation PackData()
        {
            var packed = IdsOf(m_cacheList).OrderBy(id => id == 0).ToList();
            for (var pos = 1; pos <= packed.Count; pos++)
                m_cacheList[pos] = packed[pos - 1];
            return new() { type = (int)m_teamType, info = string.Join(',', packed) };
        }

        public Formation PackData(List<Card> cardList) =>
            new() { type = (int)m_teamType, info = FormationText.Write(cardList.Select(card => card.id)) + "," };

        /// <summary>The confirmed team's creatures, as far as the player still owns them.</summary>
        public List<Card> GetCardList() => OwnedAmong(IdsOf(m_heroList));

        public List<Card> GetCachedCards() => OwnedAmong(IdsOf(m_cacheList));

        public bool Contains(long serId) => serId > 0 && m_heroList.ContainsValue(serId);

        public int CountMembers() => m_heroList.Values.Count(id => id > 0);

        /// <summary>The confirmed team with its gaps.</summary>
        public string ToText() => string.Join(',', IdsOf(m_heroList));

        private static IEnumerable<long> IdsOf(Dictionary<int, long> places) =>
            places.OrderBy(place => place.Key).Select(place => place.Value);
    }
}
