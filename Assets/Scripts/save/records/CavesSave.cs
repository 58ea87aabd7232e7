namespace Tarnwel;

/// <summary>The caves, and the bosses at the ends of the map.</summary>
[Serializable]
public sealed class CavesSave
{
    /// <summary>Where fallen caves lie.</summary>
    public List<float> dead = [];

    /// <summary>Where damaged caves are.</summary>
    public List<float> hurtX = [];

    /// <summary>Hit points of each of the caves in <see cref="hurtX"/>.</summary>
    public List<float> hurtHp = [];

    /// <summary>For each of them, the share of the pause before its next defenders that is left, from 1 to 0.</summary>
    public List<float> hurtPause = [];

    /// <summary>Where caves are that somebody has woken by day. By night all are awake.</summary>
    public List<float> awake = [];

    /// <summary>Whether somebody has woken the salt den by day. The eye in the rock never sleeps.</summary>
    public bool denAwake;

    /// <summary>Seconds for which pollen still falls from a destroyed cave.</summary>
    [Within(0, 5000)] public float pollenLeft;

    /// <summary>X of the destroyed cave from which pollen still falls.</summary>
    public float pollenX;

    /// <summary>The boss in the rock, a huge eye. riftHp is −1 for one that is unhurt or dead.</summary>
    public bool riftDead;
    public float riftHp = -1;

    /// <summary>
    /// The boss in the salt. saltClawHp: hit points of each claw, 0 for one that doesn't fight. saltClawX: their places (x). saltCrust:
    /// how whole each plate of its body's crust is, from 0 to 1; null before the body has come out. All null without this boss.
    /// </summary>
    public float[] saltClawHp, saltClawX, saltCrust;

    /// <summary>Hit points that the boss in the salt has lost.</summary>
    public float saltHpLost;
    public bool saltDead;

    /// <summary>For each boss, the seconds for which nobody has besieged it; infinite for one that never was.</summary>
    [Within(0, double.PositiveInfinity)] public float riftQuiet = float.PositiveInfinity, saltQuiet = float.PositiveInfinity;

    /// <summary>For each boss, the share of the pause before its next defenders that is left, from 1 to 0.</summary>
    [Within(0, 1)] public float riftPause, saltPause;
}
