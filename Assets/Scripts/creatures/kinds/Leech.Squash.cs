namespace Tarnwel;

// A leech on the ground is run over by fast walkers and by everything heavy.
public sealed partial class Leech
{
    const float SQUASH_REACH = 25;

    /// <summary>How many have been run over, and how fast the last walker was.</summary>
    [Party] public static int Squashed { get; set; }

    [Lasting(Because.TOOL)]
    public static float SquashSpeed { get; set; }

    [Party] static readonly List<Leech> underfoot = [];

    /// <summary>To which side it was squashed, 0 for not at all.</summary>
    int squashDir;

    /// <summary>Only a boosting walker is fast enough, and only for those before it.</summary>
    protected override bool Underfoot(World w)
    {
        if (InAir) return false;
        foreach (var walker in w.Walkers())
        {
            float speed = Math.Abs(walker.Vx);
            if (!walker.Machine || walker.Concealed || Math.Abs(X - walker.X) > SQUASH_REACH) continue;
            if ((X - walker.X) * walker.Vx < 0 || speed < Cfg.leechSquashSpeed * walker.TopSpeed) continue;
            SquashSpeed = speed;
            Squash(Maths.Side(walker.Vx));
            return true;
        }
        return false;
    }

    /// <summary>Squashes the leeches on the ground between two places, pushed in a direction. Returns how many.</summary>
    public static int SquashUnder(World w, float from, float to, int dir)
    {
        if (!w.Lives()) return 0;
        float lo = Math.Min(from, to), hi = Math.Max(from, to);
        foreach (var enemy in w.Enemies)
            if (enemy is Leech { Hp: > 0, InAir: false } leech && leech.Lives() && leech.X >= lo && leech.X <= hi) underfoot.Add(leech);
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
