namespace Tarnwel;

// A leech on the ground is run over by fast walkers and by everything heavy.
public sealed partial class Leech
{
    /// <summary>Number of leeches run over since the world was made or loaded.</summary>
    [Party] public static int Squashed { get; set; }

    /// <summary>Speed of the last walker that ran one over, in pixels per second.</summary>
    [Lasting(Because.TOOL)]
    public static float SquashSpeed { get; set; }

    /// <summary>Leeches that are being squashed: gathered first, since they leave the world's list as they die.</summary>
    [Party] static readonly List<Leech> underfoot = [];

    /// <summary>Side to which the leech was squashed, −1 or 1; 0 for not at all.</summary>
    int squashDir;

    /// <summary>Squashes the leech if a walker runs it over, and returns whether one did. Only a boosting one is fast enough.</summary>
    protected override bool Underfoot(World w)
    {
        if (InAir) return false;
        foreach (var walker in w.Walkers())
        {
            float speed = Math.Abs(walker.Vx);
            if (!walker.Machine || walker.Concealed || !walker.RunsOver(X)) continue;
            if (speed < Cfg.leechSquashSpeed * walker.TopSpeed) continue;
            SquashSpeed = speed;
            Squash(Maths.Side(walker.Vx));
            return true;
        }
        return false;
    }

    /// <summary>Squashes the leeches and fleas between two places, and notes it in the trace.</summary>
    /// <param name="dir">Where they are pushed: −1 to the left, 1 to the right.</param>
    /// <param name="unit">Who does it, as the trace calls him.</param>
    /// <param name="what">What has squashed them, as the subject of the trace's sentence.</param>
    public static void Trample(World w, float from, float to, int dir, string unit, string what)
    {
        if (SquashUnder(w, from, to, dir) > 0) GameTrace.Ev(unit, what + " раздавил пиявку");
        if (SandFleas.SquashUnder(w, from, to, dir) > 0) GameTrace.Ev(unit, what + " раздавил блох");
    }

    /// <summary>Squashes the leeches on the ground between two places, pushed in a direction. Returns how many.</summary>
    public static int SquashUnder(World w, float from, float to, int dir)
    {
        if (!w.Lives()) return 0;
        float lo = Math.Min(from, to), hi = Math.Max(from, to);
        foreach (var enemy in w.Enemies)
            if (enemy is Leech { Hp: > 0, InAir: false } leech && leech.Lives() && leech.X >= lo && leech.X <= hi)
                underfoot.Add(leech);
        int count = underfoot.Count;
        foreach (var leech in underfoot) leech.Squash(Maths.Side(dir));
        underfoot.Clear();
        return count;
    }

    void Squash(int to)
    {
        squashDir = to;
        Squashed++;
        Hit(float.PositiveInfinity);
    }

    public override void Perish()
    {
        if (squashDir == 0)
        {
            base.Perish();
            return;
        }
        LeechSquash.Spawn(Pos, squashDir);
        Die(recycled: true, mark: false);
    }
}
