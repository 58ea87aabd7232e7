namespace Tarnwel;

// Bodies that burn away: from the wound of a laser outward before they fall, or in flames from the top down as they fall.
// N, V and S fit numbers, speeds and sizes to the body.
public sealed partial class Demise
{
    /// <summary>Values of _Mode, by which Demise.glsl chooses how a body burns.</summary>
    const float MODE_LASER = 1, MODE_FIRE = 2;

    static readonly Color32 MOLTEN = new(255, 244, 210), ROSE = new(236, 108, 196);
    static readonly Color COLD = new(0.75f, 0.9f, 1);

    /// <summary>Shows a death by a laser, which burns from the wound outward and leaves a shell that falls to ash.</summary>
    void Laser(List<Frame> frames, Builder parts)
    {
        landAt = Maths.Sqrt(2 * drop / GRAVITY) + BURN_THROUGH;
        foreach (var f in frames) BurnFrom(f, f.ClampInside(f.Pixel(hit)), parts);
        SprayFromWound(parts);
        FallToAshes(parts);
        glints.Add(new(Start: 0, Dur: 0.12f, Radius: S(14), Power: 0.9f, hit, COLD));
        Shine(BLAZE, peak: 1.2f, end: BURN_THROUGH + 0.3f);
        life = landAt + 2.2f;
    }

    /// <summary>Adds molten sparks that fly from the wound, back toward the shooter.</summary>
    void SprayFromWound(Builder parts)
    {
        float back = hit.X > body.Center.X ? 0 : Maths.PI;
        for (int i = N(40); i > 0; i--)
        {
            float angle = back + (SharedRandom.Value + SharedRandom.Value - 1) * 1.4f;
            parts.Particle(Builder.SPARK, birth: Vary(0, 0.55f), life: Vary(0.25f, 0.5f), size: 1, hit,
                Maths.Direction(angle) * V(Vary(40, 120)) + new Vector2(0, 30), SharedRandom.Value < 0.6f ? MOLTEN : ROSE);
        }
    }

    /// <summary>
    /// Adds what is seen where the burnt body lands: ashes that whirl up, some that lie there, and a few embers.
    /// </summary>
    void FallToAshes(Builder parts)
    {
        for (int i = N(30) - 1; i >= 0; i--)
        {
            var at = new Vector2(Vary(body.X, body.Right), 1);
            parts.Particle(Builder.SPARK, birth: landAt + Vary(0.05f, 0.6f), life: 0.5f, size: 1, at,
                new(Vary(-14, 14), Vary(5, 26)), Ash());
            if (i % 3 == 0)
                parts.Particle(Builder.BIT, birth: landAt + Vary(0.1f, 0.6f), life: 2.4f, size: 2, at, default, ASH[1]);
            if (i % 8 == 0)
                parts.Particle(Builder.SPARK, birth: landAt + Vary(0.1f, 0.6f), life: 0.7f, size: 1, at, default, FIRE[2]);
        }
    }

    /// <summary>
    /// Burns a picture away from the wound outward. The fire reaches the farthest corner before the body falls.
    /// </summary>
    /// <param name="wound">Place of the wound in the sheet, in texels.</param>
    void BurnFrom(Frame f, Vector2 wound, Builder parts)
    {
        var far = Vector2.Max(wound - new Vector2(f.Rect.X, f.Rect.Y), new Vector2(f.Rect.Right, f.Rect.Top) - wound);
        float speed = (far.Length() + 10) / BURN_THROUGH;
        var m = New(f);
        m.Values.Set("_Mode", MODE_LASER);
        m.Values.Set("_Hit", new Vector4(wound, 0, 0));
        SetFall(m, at: BURN_THROUGH, landAt, speed);
        ShowWhole(f, m, side: 0, top: 0, "demise laser");

        // Ashes rise and embers fall from each place as the fire reaches it.
        for (int i = N(30) - 1; i >= 0; i--)
        {
            var px = f.RandomOpaque();
            float birth = Vector2.Distance(px, wound) / speed;
            if (i % 2 == 1)
                parts.Particle(Builder.MOTE, birth, life: 0.5f, size: 1, f.World(px), new(Vary(-12, 12), Vary(8, 30)), ASH[2]);
            else parts.Particle(Builder.BIT, birth, life: 0.6f, size: 1, f.World(px), new(Vary(-18, 18), Vary(0, 30)), FIRE[1]);
        }
    }

    /// <summary>Shows a death by fire.</summary>
    void Fire(List<Frame> frames, Builder parts)
    {
        landAt = Maths.Sqrt(2 * drop / GRAVITY);
        foreach (var f in frames) BurnDown(f, parts);

        // The burst at the moment of death.
        for (int i = N(40); i > 0; i--)
            parts.Particle(Builder.SPARK, birth: 0, life: Vary(0.4f, 0.9f), size: 1, body.Center,
                Maths.Direction(Vary(0.2f, Maths.PI - 0.2f)) * V(Vary(30, 120)), Hot());

        // Ashes that stay on the ground, and burning drops that fall there.
        for (int i = N(10) - 1; i >= 0; i--)
        {
            float x = Vary(body.X, body.Right);
            parts.Particle(Builder.BIT, birth: landAt + Vary(0.2f, 1.3f), life: 2.2f, size: 2, new(x, 1), default, ASH[0]);
            if (i % 2 == 0)
                parts.Particle(Builder.BIT, birth: Vary(0, 0.8f), life: 1.2f, size: 1, new(x, Math.Max(body.Y - drop + 2, 2)),
                    new(Vary(-10, 10), 0), FIRE[1]);
        }
        Shine(BLAZE, peak: 1.6f, end: BURN_OUT + 0.2f);
        life = Math.Max(landAt, BURN_OUT) + 1.6f;
    }

    /// <summary>Burns a picture away from the top down. Embers leave it where it is burning, so the top's come first.</summary>
    void BurnDown(Frame f, Builder parts)
    {
        // Share of an ember's delay that its height decides; the rest is chance. Demise.glsl burns places by the same shares.
        const float BY_HEIGHT = 0.55f, BY_CHANCE = 0.45f;
        var m = New(f);
        m.Values.Set("_Mode", MODE_FIRE);
        SetFall(m, at: 0);
        SetBurn(m, burnt: 0, flames: 1);
        ShowWhole(f, m, side: 3, top: 14, "demise fire");
        for (int i = N(40); i > 0; i--)
        {
            var px = f.RandomOpaque();
            float fromTop = 1 - (px.Y - f.Rect.Y) / Math.Max(f.Rect.H, 1);
            float birth = (SharedRandom.Value * BY_CHANCE + fromTop * BY_HEIGHT) * BURN_OUT;
            var at = f.World(px) - new Vector2(0, Math.Min(drop, GRAVITY / 2 * birth * birth));
            parts.Particle(Builder.MOTE, birth, life: Vary(0.4f, 0.9f), size: 1, at, new(Vary(-8, 8), Vary(10, 34)),
                SharedRandom.Value < 0.5f ? FIRE[SharedRandom.Range(1, 4)] : ASH[1]);
        }
    }

    /// <summary>Tells a material how the body falls.</summary>
    /// <param name="at">Second at which it begins to fall.</param>
    /// <param name="lands">Second at which it lands. Only the burn of a laser needs this.</param>
    /// <param name="spread">Texels per second at which that burn spreads.</param>
    void SetFall(Material m, float at, float lands = -1, float spread = 1) =>
        m.Values.Set("_Fall", new Vector4(at, drop, lands, spread));

    /// <summary>Tells a material how a body burns in flames.</summary>
    /// <param name="burnt">Share of the body that is burnt away; more than 1 is past the end.</param>
    /// <param name="flames">Strength of the flames, from 0 to 1.</param>
    static void SetBurn(Material m, float burnt, float flames)
    {
        // How charred what is left looks.
        const float CHARRED = 1.2f;
        m.Values.Set(S_BURN, new Vector4(CHARRED, burnt, flames, 0));
    }

    /// <summary>Shows a whole picture, with room for flames beside it and above it.</summary>
    void ShowWhole(Frame f, Material m, float side, float top, string name)
    {
        var whole = Builder.Begin();
        whole.Whole(f, side, top, local: false);
        Show(whole.Bake(name), m, f.Order);
    }
}
