namespace Fernreach.Client.Battle.Rules;

/// <summary>The 48-bit congruential generator that makes a battle a function of its seed and its commands.</summary>
public sealed class JxGameRandom
{
    private const long m_multiplier = 0x5DEECE66D;
    private const long m_addend = 11;
    private const long m_mask = (1L << StateBits) - 1;
    private const int StateBits = 48;

    private long m_seed;

    public JxGameRandom() => m_seed = Clock.FrameCount;

    public JxGameRandom(long seed) => m_seed = (seed & m_mask) ^ m_multiplier;

    public long v_seed => m_seed;

    /// <summary>Steps once and gives the top bits of the new state.</summary>
    public int next(int bits)
    {
        m_seed = unchecked(m_seed * m_multiplier + m_addend) & m_mask;
        return unchecked((int)(m_seed >> (StateBits - bits)));
    }

    [Unused]
    public int nextInt() => next(32);

    /// <summary>An integer from 0 to below the bound; -1, without a step, when there is none.</summary>
    public int Random(int bound)
    {
        if (bound < 1)
            return -1;
        if (int.IsPow2(bound))
            return (int)((bound * (long)next(31)) >> 31);

        // A draw from the last, incomplete block of values would favour small results.
        while (true)
        {
            var bits = next(31);
            var value = bits % bound;
            if (unchecked(bits - value + (bound - 1)) >= 0)
                return value;
        }
    }
}
