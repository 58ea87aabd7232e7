namespace Tarnwel;

// What flies off the growth: a splash where a ribbon strikes, glints on a drip's front, flakes when the hull is shaken.
public sealed partial class RocketBlight
{
    /// <summary>Number of flakes that fly where a ribbon strikes.</summary>
    const int SPLASH = 7;

    /// <summary>How many random pixels are tried for each flake: it needs one on which the blight has grown.</summary>
    const int TRIES_A_FLAKE = 16;

    /// <summary>Radius of a splash's flash, in pixels.</summary>
    const float SPLASH_R = 7;

    /// <summary>Seconds for which that flash lasts.</summary>
    const float SPLASH_T = 0.25f;

    /// <summary>Seconds between two glints.</summary>
    const float GLINT_EVERY = 0.07f;

    /// <summary>Random numbers for what is only shown.</summary>
    readonly Random rnd = new(57);

    int FlakeOrder => body.TopOrder + O_FLAKES;

    /// <summary>Throws off up to n flakes; fewer if little has grown.</summary>
    /// <param name="push">Velocity of all flakes, in pixels per second.</param>
    /// <param name="spread">Pixels per second that each flake gets at most besides, in a random direction.</param>
    public void Shed(int n, Vector2 push, float spread)
    {
        for (int tries = TRIES_A_FLAKE * n; Dirty && n > 0 && tries > 0; tries--)
        {
            int i = rnd.Next(W * H);
            if (!Shown[i]) continue;
            n--;
            Motes.Emit(HullAt(i % W, i / W), push + spread * new Vector2(Vary(-1, 1), Vary(-0.6f, 0.6f)), life: Vary(0.5f, 1.1f),
                Paler(i, 0.3f), size: Vary(2, 3), Vary(0, 1) < 0.3f ? Motes.Look.Glow : Motes.Look.Dot, accel: new(0, -60),
                drag: 0.9f, order: FlakeOrder, unlit: true);
        }
    }

    /// <summary>Returns a random number from this thing's own sequence, which only decides looks.</summary>
    float Vary(float from, float to) => rnd.Vary(from, to);

    /// <summary>Returns a pixel's colour, made paler by a random share up to "most".</summary>
    Color Paler(int pixel, float most) => Color.Lerp(src[pixel], Color.White, Vary(0, most)).WithAlpha(1);

    Color ColorOf(Blob blob) => Paler(blob.Top * W + blob.Col, 0.35f);

    /// <summary>Lets a blob begin to come out, with flakes flying to the hull's nearer side.</summary>
    void Splash(Blob blob)
    {
        int side = blob.Col >= W / 2 ? 1 : -1;
        for (int i = 0; i < SPLASH; i++)
            Motes.Emit(HullAt(blob.Col, blob.Top), new(side * Vary(10, 90) + Vary(-30, 30), Vary(-70, 40)),
                life: Vary(0.25f, 0.6f), ColorOf(blob), size: Vary(2, 3), i % 3 == 0 ? Motes.Look.Glow : Motes.Look.Dot,
                accel: new(0, -140), drag: 1.2f, twinkle: i % 2 == 0 ? 9 : 0, order: FlakeOrder, unlit: true);
        (blob.Hit, blob.Flash) = (clock, ColorOf(blob));
    }

    /// <summary>Shows the flash of the strike, and then glints where the blob's lower edge drips down.</summary>
    void Glow(Blob blob)
    {
        // "front" is the row that the drip has reached on its way down.
        float age = clock - blob.Hit, k = age / SPLASH_T, front = blob.Top - age / DRIP_ROW;
        if (k < 1)
            Flash.Burst(HullAt(blob.Col, blob.Top), SPLASH_R * Maths.Lerp(0.6f, 1, k), blob.Flash, FlakeOrder, (1 - k) * (1 - k));
        if (front < blob.Low || clock - blob.Glint < GLINT_EVERY) return;
        blob.Glint = clock;
        Motes.Emit(HullAt(blob.Col + rnd.Next(-2, 3), front), new(Vary(-25, 25), Vary(-30, 10)), life: Vary(0.15f, 0.35f),
            ColorOf(blob), size: 2, Motes.Look.Glow, accel: new(0, -80), drag: 1, twinkle: 12, order: FlakeOrder, unlit: true);
    }
}
