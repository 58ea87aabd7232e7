namespace Tarnwel;

// The gunners that follow it, and where they stand.
public partial class Warlord
{
    /// <summary>The cave or the boss it leads them against.</summary>
    [Unbuilt] public ISiegeTarget Target { get; private set; }

    /// <summary>Resumed robots join their warlords again.</summary>
    [Unbuilt] public static void BindSquads(World w) { }

    /// <summary>The robot's place in the squad, or -1.</summary>
    [Unbuilt] public int RankOf(Robot r) => -1;
    [Unbuilt] public bool Rejoin(Robot r, int rank) => false;
    [Unbuilt] public float SquadSpot(Robot r) => X;

    /// <summary>The squad may fire at the target's mouth.</summary>
    [Unbuilt]
    public bool Sieging(out Vector2 at)
    {
        at = default;
        return false;
    }

    /// <summary>A gunner's place in the parade.</summary>
    [Unbuilt]
    public static bool LineSpot(Robot r, out float x, out int face)
    {
        (x, face) = (0, 1);
        return false;
    }
}
