using static System.Runtime.InteropServices.CollectionsMarshal;

namespace Tarnwel;

// Drops, sparks and steam above the lava, and the molten pixels of a robot that drift in it.
public sealed partial class LavaBath
{
    record struct Drop(Vector2 At, Vector2 V, float Age = 0);
    record struct Spark(Vector2 At, Vector2 V, float Life, float Age = 0);
    record struct Puff(Vector2 At, float Vx, float Life, float Age = 0);

    /// <summary>
    /// A molten pixel of a robot (a mol, for molecule), which drifts in the lava, Depth pixels below the surface. Volume: pixels by
    /// which it raises the lava's level at the end of its life.
    /// </summary>
    record struct Mol(float X, float Depth, float Vx, float Life, Color32 Color, float Volume, float Age = 0);

    /// <summary>Downward pull on drops and on sparks, in pixels per second squared.</summary>
    const float DROP_WEIGHT = 80, SPARK_WEIGHT = 70;

    /// <summary>Seconds after which a drop vanishes that hasn't landed.</summary>
    const float DROP_LIFE = 3;

    /// <summary>How fast a molten pixel slows down: share of its speed lost per second, at first.</summary>
    const float MOL_DRAG = 0.7f;

    readonly List<Drop> drops = [];
    readonly List<Spark> Sparks = [];
    readonly List<Puff> Steam = [];
    readonly List<Mol> mols = [];

    /// <summary>Pixels by which the lava's level is still going to rise.</summary>
    public float Unsettled
    {
        get
        {
            float volume = Pending;
            foreach (var mol in mols) volume += mol.Volume;
            return volume;
        }
    }

    public void AddSteam(float x, float y, float life, float vx) => Steam.Add(new(new(x, y), vx, life));
    public void AddSpark(float x, float y, float vx, float vy, float life) => Sparks.Add(new(new(x, y), new(vx, vy), life));

    void AddMol(float x, float depth, float vx, float life, Color32 c, float volume) =>
        mols.Add(new(x, depth, vx, life, c, volume));

    /// <summary>Throws n drops up from the surface.</summary>
    /// <param name="speed">Pixels per second of the fastest drop.</param>
    public void Splash(float x, int n, float speed)
    {
        for (int i = 0; i < n; i++)
        {
            var velocity = Upward(lowest: 0.3f) * Vary(0.4f * speed, speed);
            drops.Add(new(new(x + Vary(-2, 2), Surface(x) + 1), velocity));
        }
    }

    /// <summary>Returns a random direction at least this many radians above the horizontal.</summary>
    Vector2 Upward(float lowest) => Maths.Direction(Vary(lowest, MathF.PI - lowest));

    void StepDrops(float dt)
    {
        for (int i = drops.Count - 1; i >= 0; i--)
        {
            var (at, v, age) = drops[i];
            v.Y -= DROP_WEIGHT * dt;
            drops[i] = new(at += v * dt, v, age += dt);
            bool lands = InCavity(at.X) && v.Y < 0 && at.Y <= Surface(at.X);
            if (lands) Poke(at.X, amp: 2, width: 1);
            if (lands || age > DROP_LIFE || at.Y < IY0) drops.RemoveAt(i);
        }
    }

    void StepMols(float dt)
    {
        const float LEFT = IX0 + 1, RIGHT = IX1 - 2;
        float kept = Maths.Exp(-MOL_DRAG * dt);
        for (int i = mols.Count - 1; i >= 0; i--)
        {
            ref var mol = ref AsSpan(mols)[i];
            mol.X += mol.Vx * dt;
            mol.Vx *= kept;
            if (mol.X is < LEFT or > RIGHT) (mol.X, mol.Vx) = (Math.Clamp(mol.X, LEFT, RIGHT), -mol.Vx);
            if ((mol.Age += dt) < mol.Life) continue;
            Pending += mol.Volume;
            mols.RemoveAt(i);
        }
    }

    void StepSteam(float dt)
    {
        for (int i = Steam.Count - 1; i >= 0; i--)
        {
            ref var puff = ref AsSpan(Steam)[i];
            puff.Age += dt;
            puff.At += new Vector2(puff.Vx + 2 * Maths.Sin(3 * puff.Age + puff.Vx), 9 - 4 * puff.Age / puff.Life) * dt;
            if (puff.Age >= puff.Life) Steam.RemoveAt(i);
        }
    }

    void StepSparks(float dt)
    {
        for (int i = Sparks.Count - 1; i >= 0; i--)
        {
            var (at, v, life, age) = Sparks[i];
            v.Y -= SPARK_WEIGHT * dt;
            Sparks[i] = new(at += v * dt, v, life, age += dt);
            if (age >= life || at.Y <= IY0) Sparks.RemoveAt(i);
        }
    }
}
