namespace Tarnwel;

// Smoke rises, and dust settles.
public partial class OrbDeath
{
    struct Cloud
    {
        public Vector2 Pos, Vel;

        /// <summary>Radius in pixels at the beginning and at the end.</summary>
        public float R0, R1;

        /// <summary>
        /// Warm: seconds for which the fire still lights the cloud. Sink: how strongly dust is pulled down, about 1; 0 for smoke, which
        /// isn't.
        /// </summary>
        public float Warm, Sink;
        public float Age, Life, Drag, Alpha;
        public Color Col;
        public int Order;
    }

    const int MAX_CLOUDS = 400;

    readonly Cloud[] clouds = new Cloud[MAX_CLOUDS];
    int nextCloud;

    void Add(Cloud cloud)
    {
        clouds[nextCloud] = cloud;
        nextCloud = (nextCloud + 1) % MAX_CLOUDS;
    }

    /// <summary>Throws up dust to both sides where a piece hits the ground.</summary>
    /// <param name="strength">1 for a piece that stays there, less for one that bounces.</param>
    void KickDust(Vector2 at, float strength)
    {
        for (int side = -1; side <= 1; side += 2)
            Add(new Cloud
            {
                Pos = at + new Vector2(2 * side, 2), Vel = new(Vary(10, 24) * side * strength, Vary(3, 8)),
                Life = (0.4f * strength + 0.6f) * Vary(1, 1.6f), R0 = 1.5f, R1 = 2 * strength + 3.5f, Drag = 2, Alpha = 0.3f,
                Col = Biomes.TintSoil(DUST), Order = DUST_ORDER, Sink = 0.8f,
            });
    }

    /// <summary>Moves and draws the clouds; returns how many are left.</summary>
    int StepClouds(float dt)
    {
        int count = 0;
        foreach (ref var c in clouds.AsSpan())
        {
            if ((c.Age += dt) >= c.Life) continue;
            count++;
            float old = c.Age / c.Life, radius = Maths.Lerp(c.R0, c.R1, Ease.OutQuad(old));
            c.Vel *= Maths.Exp(-c.Drag * dt);
            if (old > 0.35f) c.Vel.Y -= 4 * c.Sink * dt;
            c.Pos += c.Vel * dt;
            if (c.Sink > 0) c.Pos.Y = Math.Max(c.Pos.Y, GroundAt(c.Pos.X) + 0.35f * radius);
            var color = c.Age < c.Warm ? Color.Lerp(SMOKE_LIT, c.Col, c.Age / c.Warm) : c.Col;
            P.PixelSoft(c.Pos, radius, color.WithAlpha((1 - old) * (1 - old) * Maths.Clamp01(8 * old) * c.Alpha), c.Order);
        }
        return count;
    }
}
