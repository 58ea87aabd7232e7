namespace Tarnwel;

/// <summary>Sparks, steam and dust inside a workshop or in front of it. When there are too many, new ones are left out.</summary>
public abstract class WorkshopSparks(PartWorkshop shop, int capacity, int insideOrder, int outsideOrder)
{
    /// <param name="From">Colour at the beginning of its life; To is that at the end.</param>
    /// <param name="Gravity">Pixels per second squared, downward.</param>
    /// <param name="Drag">How fast its speed dies away: the speed falls to a third in 1 / Drag seconds.</param>
    /// <param name="Lands">Whether it meets the floors instead of falling through them.</param>
    public sealed record Kind(Color From, Color To, float Gravity = 0, float Drag = 0, bool Lands = false);

    protected struct Bit
    {
        public Kind Kind;
        public Vector2 At, V;
        public float Age, Life;
        public bool Outside, Landed;
    }

    protected static readonly Color STEAM = new(0.9f, 0.92f, 0.96f, 0.75f), STEAM_END = STEAM.WithAlpha(0),
        DUST = new Color32(150, 128, 108, 200), DUST_END = DUST.WithAlpha(0);

    /// <summary>Share of its life after which a spark has its middle colour.</summary>
    const float FIRST_COOLING = 0.35f;

    readonly Bit[] bits = new Bit[capacity];
    readonly WorkshopDots dots = new(shop, "fx", insideOrder, outsideOrder, capacity);
    int count;

    public void Add(Kind kind, Vector2 at, Vector2 v, float life, bool outside = false)
    {
        if (count < bits.Length) bits[count++] = new() { Kind = kind, At = at, V = v, Life = life, Outside = outside };
    }

    /// <summary>Adds a spark that flies off in an upward fan, at this speed at most.</summary>
    public void Spray(Kind kind, Vector2 at, float speed, float life, bool outside) =>
        Add(kind, at, Maths.Direction(Vary(20, 160) * Maths.TO_RADIANS) * Vary(0.4f * speed, speed), life, outside);

    public void Tick(float dt)
    {
        dots.Begin();
        for (int i = count - 1; i >= 0; i--)
        {
            ref var bit = ref bits[i];
            bit.Age += dt;
            if (Step(ref bit, dt, out var color)) dots.Put(bit.At, color, bit.Outside);
            else bit = bits[--count];
        }
        dots.End();
    }

    /// <summary>Moves and colours one spark, whose age has grown already; false when its time is over.</summary>
    protected abstract bool Step(ref Bit bit, float dt, out Color color);

    protected static void Fly(ref Bit bit, float dt)
    {
        bit.V.Y -= bit.Kind.Gravity * dt;
        bit.V *= Maths.Exp(-bit.Kind.Drag * dt);
        bit.At += bit.V * dt;
    }

    /// <summary>The colour of a spark at a share k of its life.</summary>
    protected static Color Cooling(Color hot, Color warm, Color cold, float k)
    {
        if (k < FIRST_COOLING) return Color.Lerp(hot, warm, k / FIRST_COOLING);
        return Color.Lerp(warm, cold, (k - FIRST_COOLING) / (1 - FIRST_COOLING));
    }
}
