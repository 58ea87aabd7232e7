namespace Tarnwel;

// Sand and clods that a near twister throws out at its foot.
public partial class Duststorm
{
    /// <summary>Maximum number of grains and clods in the air at once.</summary>
    const int MOST_SPRAY = 400;

    struct Spray
    {
        public Vector2 At, Speed;

        /// <summary>Seconds that are left.</summary>
        public float Life;

        /// <summary>Shade of a grain, 0 to 2. The darkest grains are also the smallest; clods have no shades.</summary>
        public int Tone;
        public bool Clod;
    }

    readonly Spray[] sprays = new Spray[MOST_SPRAY];

    /// <summary>Number of grains and clods in the air.</summary>
    int sprayCount;

    /// <summary>Throws up sand at a twister's foot.</summary>
    /// <param name="strength">From 0 to 1, as the twister fades in or out.</param>
    void Kick(float x, float strength, float dt)
    {
        int more = Fx.Count(Math.Max(Cfg.twisterSpray, 0) * strength * dt);
        for (; more > 0 && sprayCount < MOST_SPRAY; more--)
        {
            float side = SharedRandom.Side;
            bool clod = SharedRandom.Value < 0.08f;
            float UpSpeed() => clod ? SharedRandom.Range(90f, 200f) : SharedRandom.Range(70f, 230f);
            sprays[sprayCount++] = new()
            {
                Clod = clod, Tone = SharedRandom.Range(0, 3), Life = SharedRandom.Range(0.6f, 1.4f),
                At = new(x + side * SharedRandom.Range(2f, 12f), SharedRandom.Range(0f, 3f)),
                Speed = new(side * SharedRandom.Range(30f, 150f), UpSpeed()),
            };
        }
    }

    /// <summary>Moves all grains and clods, and draws them in shades of the dust's colour (veil).</summary>
    /// <param name="light">Brightness by the time of day: 1 in full daylight, 0.35 at night.</param>
    void Sprays(float light, float dt)
    {
        for (int i = sprayCount - 1; i >= 0; i--)
        {
            ref var spray = ref sprays[i];
            spray.Life -= dt;
            spray.Speed.Y -= (spray.Clod ? 300 : 320) * dt;
            if (spray.Life <= 0 || spray.At.Y + spray.Speed.Y * dt < 0)
            {
                spray = sprays[--sprayCount];
                continue;
            }
            spray.Speed.X *= 1 - 0.6f * dt;
            var was = spray.At;
            spray.At += spray.Speed * dt;
            // Paler than the dust behind: dark grains look like dirt on the screen.
            var color = veil * (Maths.Lerp(0.75f, 1, light) * (spray.Clod ? 0.95f : 1.15f + 0.15f * spray.Tone));
            // A faint trail, and the grain or clod itself.
            Painter.I.Rect(was, Vector2.One, color.WithAlpha(0.35f), ORDER_TWISTER_NEAR + 2);
            var size = new Vector2(spray.Clod || spray.Tone > 0 ? 2 : 1);
            Painter.I.Rect(spray.At, size, color.WithAlpha(1), ORDER_TWISTER_NEAR + 2);
        }
    }
}
