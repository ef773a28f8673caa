namespace Vantrel.Shooter;

/// <summary>
/// Kinds of damage in the low byte, teams in the high byte. A source's filter says what it deals and for whom,
/// a receiver's what may hurt it and from whom.
/// </summary>
public partial struct DamageFilter(ushort bits) : IEquatable<DamageFilter>
{
    private const int k_Teams = 8;

    private ushort m_Value = bits;

    public DamageFilter(DamageType type, DamageTeamFilter teamFilter) : this(type, (byte)teamFilter)
    {
    }

    /// <summary>Takes a mask of teams, not the number of one.</summary>
    public DamageFilter(DamageType type, byte teamFilter) : this((ushort)(teamFilter << 8 | (byte)type))
    {
    }

    public readonly ushort value => m_Value;

    public static implicit operator DamageFilter(ushort bits) => new(bits);
    public static implicit operator ushort(DamageFilter filter) => filter.m_Value;

    public static bool operator ==(DamageFilter a, DamageFilter b) => a.m_Value == b.m_Value;
    public static bool operator !=(DamageFilter a, DamageFilter b) => a.m_Value != b.m_Value;

    /// <summary>Teams count from 1; 0 stands for all of them.</summary>
    public static DamageFilter FromTypeAndTeam(DamageType type, byte team) =>
        new(type, team == 0 ? DamageTeamFilter.All : Team(team));

    public static DamageFilter FromTypeAndExcludedTeam(DamageType type, byte team) =>
        new(type, team == 0 ? DamageTeamFilter.All : ~Team(team));

    public readonly DamageType GetDamageType() => (DamageType)(m_Value & 0xFF);
    public readonly bool IsDamageType(DamageType type) => GetDamageType() == type;
    public readonly bool HasDamageType(DamageType type) => (GetDamageType() & type) != 0;
    public void SetDamageType(DamageType type) => this = new(type, GetTeamFilter());

    public readonly DamageTeamFilter GetTeamFilter() => (DamageTeamFilter)(m_Value >> 8);
    public readonly bool IsTeam(DamageTeamFilter team) => GetTeamFilter() == team;
    public readonly bool HasTeam(DamageTeamFilter team) => (GetTeamFilter() & team) != 0;
    public void SetTeamFilter(DamageTeamFilter teams) => this = new(GetDamageType(), teams);

    public void AddTeam(byte team)
    {
        if (team == 0)
        {
            Log.Error("Attempting to add team 0 (must be 1-8)");
            return;
        }

        SetTeamFilter(GetTeamFilter() | Team(team));
    }

    public void RemoveTeam(byte team)
    {
        if (team == 0)
        {
            Log.Error("Attempting to remove team 0 (must be 1-8)");
            return;
        }

        SetTeamFilter(GetTeamFilter() & ~Team(team));
    }

    /// <summary>Damage passes when the filters share a kind and, without friendly fire, a team.</summary>
    public readonly bool CollidesWith(DamageFilter other, bool friendlyFire) =>
        HasDamageType(other.GetDamageType()) && (friendlyFire || HasTeam(other.GetTeamFilter()));

    public readonly bool Equals(DamageFilter other) => this == other;
    public override readonly bool Equals(object? other) => other is DamageFilter filter && this == filter;
    public override readonly int GetHashCode() => m_Value;

    private static DamageTeamFilter Team(byte number)
    {
        if (number > k_Teams)
        {
            Log.Error("DamageFilter cannot use a team value greater than 8");
            return DamageTeamFilter.None;
        }

        return (DamageTeamFilter)(1 << (number - 1));
    }
}
