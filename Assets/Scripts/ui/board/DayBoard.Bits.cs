using static Tarnwel.DayBoardData;

namespace Tarnwel;

// What flies off the board: sparks, shards, steam and drips.
public sealed partial class DayBoard
{
    /// <summary>
    /// Strengths, 0 to 1: of rain above which the hood drips, and of a storm above which the taped cable sparks more often.
    /// </summary>
    const float RAIN_DRIPS = 0.15f, STORM_SPARKS = 0.3f;

    /// <summary>Seconds that a spark at the taped cable lasts.</summary>
    const float TAPE_TIME = 0.1f;

    /// <summary>
    /// A particle: a single pixel, a soft puff, or the disc of a flash. Places and speeds are in pixels of the board's picture, from
    /// its upper left corner.
    /// </summary>
    record struct Bit(Vector2 At, Vector2 Speed, float Life, Color Tint)
    {
        public float Age, Gravity, Radius;

        /// <summary>Unlit: it shines in its own colour, however dark it is around.</summary>
        public bool Puff, Disc, Unlit;
    }

    readonly List<Bit> bits = new(16);

    /// <summary>
    /// Seconds until the next spark at the taped cable, puff at the side, puff at the copper cap, and drip. The last two only
    /// run down in rain, and dripNext does so faster the harder it rains.
    /// </summary>
    float tapeNext = 4, steamNext = 2, capNext = 0.5f, dripNext;

    /// <summary>Seconds since the taped cable began to spark; OFF while it doesn't.</summary>
    float tapeT = OFF;

    /// <summary>Throws a fan of sparks upwards to both sides. Every second one is white.</summary>
    void Burst(Vector2 at, int count, Color color, float life)
    {
        for (int i = 0; i < count; i++)
        {
            bool odd = i % 2 == 1;
            var speed = Maths.Direction(Vary(0.6f, 2.5f) + (odd ? MathF.Tau / 5 : 0)) * Vary(14, 30);
            speed = new(odd ? -speed.X : speed.X, -Math.Abs(speed.Y));
            bits.Add(new(at, speed, life, odd ? Color.White : color) { Gravity = 60, Unlit = true });
        }
    }

    /// <summary>Lets the hood drip in the rain, steam puff from the left side, and the taped cable spark.</summary>
    void Weathering(float dt)
    {
        var weather = Weather.I.Alive();
        if (weather?.Rain > RAIN_DRIPS) Drip(weather, dt);
        if ((steamNext -= dt) <= 0)
        {
            steamNext = Vary(3, 5);
            // The short board's side begins lower.
            bits.Add(new(new(10, Vary(lift + 45, 70)), new(-5, -10), Life: 1.2f, STEAM) { Puff = true, Radius = 2.5f });
        }
        if ((tapeNext -= dt) <= 0) (tapeNext, tapeT) = (weather?.Storm > STORM_SPARKS ? Vary(0.3f, 1.2f) : Vary(6, 12), 0);
        Run(ref tapeT, dt, TAPE_TIME);
    }

    /// <summary>Lets rain drip from the hood, and boil to steam on the copper cap.</summary>
    void Drip(Weather weather, float dt)
    {
        if ((dripNext -= 3 * weather.Rain * dt) <= 0)
        {
            dripNext = Vary(0.3f, 1);
            // A column of the board's picture below the hood.
            float gx = Vary(24, 88);
            bits.Add(new(OnThisBoard(new(gx, HoodEdge(gx))), default, Life: 0.33f, weather.RainColor) { Gravity = 260 });
        }
        if ((capNext -= dt) > 0) return;
        capNext = Vary(0.4f, 0.9f) / Math.Max(weather.Rain, 0.3f);
        bits.Add(new(OnThisBoard(COPPER_CAP), new(Vary(-4, 4), -9), Life: 0.9f, STEAM) { Puff = true, Radius = 1.8f });
    }

    void MoveBits(float dt)
    {
        for (int i = bits.Count - 1; i >= 0; i--)
        {
            var bit = bits[i];
            bit.Speed += new Vector2(0, bit.Gravity * dt);
            bit.At += bit.Speed * dt;
            bit.Age += dt;
            if (bit.Age >= bit.Life) bits.RemoveAt(i);
            else bits[i] = bit;
        }
    }

    void DrawBits()
    {
        foreach (var bit in bits)
        {
            float left = 1 - bit.Age / bit.Life;
            if (bit.Disc) DrawFlash(bit, left);
            else if (bit.Puff) Glow(bit.At, bit.Radius + 3 * (1 - left), bit.Tint, 0.35f * left, L_BIT);
            else Cell(bit.At, bit.Tint, Maths.Clamp01(1.5f * left), L_BIT, bit.Unlit);
        }
    }

    /// <summary>Draws the disc of a flash, which is white in the middle and shrinks.</summary>
    void DrawFlash(in Bit bit, float left)
    {
        float radius = (0.5f + 0.5f * left) * bit.Radius;
        for (int reach = Maths.CeilInt(radius), y = -reach; y <= reach; y++)
            for (int x = -reach; x <= reach; x++)
            {
                float far = MathF.Sqrt(x * x + y * y) / radius;
                if (far <= 1)
                    Cell(bit.At + new Vector2(x, y), far <= 0.55f ? Color.White : BLUE[far <= 0.85f ? 4 : 3], left, L_FLASH);
            }
        Glow(bit.At, 3 * bit.Radius, Color.White, 0.9f * left, L_FLASH);
    }
}
