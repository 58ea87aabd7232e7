namespace Tarnwel;

// A rock's pictures, the vein that glows through the ground, and the crystal's glitter.
public partial class Rock
{
    /// <summary>Seconds in which a rock sheds its crust, and of one glint on the crystal.</summary>
    const float SHED_TIME = 0.6f, GLINT_TIME = 0.35f;

    /// <summary>Frames per second of a rock that nobody has dug out yet.</summary>
    const float RAW_FPS = 10;

    /// <summary>Lights of the vein in the ground, from the rock's foot down.</summary>
    static readonly Vector2[] UNDER = [new(-6, -7), new(5, -12), new(-4, -18), new(8, -23), new(-9, -28), new(2, -33)];
    static readonly Color GLINT = new(0.9f, 1, 1);

    /// <summary>
    /// Frames of the rock before it is dug out and while that is done, of its crystal from full to empty, of one that is still
    /// growing, and of the crust that falls off.
    /// </summary>
    Sprite[] rawF, openF, crystalF, growF, shedF;

    /// <summary>Seconds since the crust began to fall off; at first long ago, so that a saved crystal sheds none.</summary>
    float shedT = float.MaxValue;

    /// <summary>Clock, in seconds, by which the film of a raw rock plays.</summary>
    float lampT;

    /// <summary>Seconds that the glint has lasted; below 0 it is still to come.</summary>
    float glintT = -0.5f;

    /// <summary>Share of the pause before the next rising mote that is left.</summary>
    float moteT;
    Vector2 glintAt;

    public void Init(float x)
    {
        static Sprite[] Sheet(string name) => Tex.Frames(Biomes.Current.Tinted(name));
        X = x;
        (rawF, openF, crystalF) = (Sheet("rock_raw"), Sheet("rock_open"), Sheet("rock_crystal"));
        (growF, shedF) = (Sheet("rock_grow"), Sheet("rock_shed"));
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        MakeSprite(rawF, BandBehind + L_MAIN);
        SetupAntenna();
    }

    void Animate(float dt)
    {
        lampT += dt;
        if (State == Phase.Raw) Show(rawF, rawF.Length > 0 ? (int)(lampT * RAW_FPS) % rawF.Length : 0);
        else if (State == Phase.Opening) ShowPart(openF, digT / Math.Max(0.5f, Cfg.crystalDig));
        else if (State == Phase.Growing) ShowPart(growF, growT / Math.Max(0.5f, Cfg.crystalGrow));
        else if (shedT < SHED_TIME && shedF.Length > 0)
        {
            shedT += dt;
            ShowPart(shedF, shedT / SHED_TIME);
        }
        else Show(crystalF, Maths.RoundInt((1 - (Full < 1 ? 0 : ChargeLeft / Full)) * (crystalF.Length - 1)));
    }

    void ShowPart(Sprite[] sheet, float share) => Show(sheet, (int)(Maths.Clamp01(share) * sheet.Length));

    void Show(Sprite[] sheet, int i)
    {
        if (sheet.Length > 0 && Spr.Lives()) Spr.Sprite = sheet[Math.Clamp(i, 0, sheet.Length - 1)];
    }

    /// <summary>Draws the lights of the vein under the rock, which don't pulse all at once.</summary>
    void DrawUnder()
    {
        // Half a width and a depth around all that glows there.
        if (P.Unseen(Pos.X - 20, Pos.Y - 45, Pos.X + 20, Pos.Y + 5)) return;
        for (int i = 0; i < UNDER.Length; i++)
        {
            float lit = Maths.Sin(2 * Maths.PI * (0.41f * i + 0.32f * WorldTime.Now));
            if (lit <= 0.05f) continue;
            P.Glow(Pos + UNDER[i], 5 * lit + 4, ENERGY.WithAlpha(0.22f * lit), ORDER_UNDERGROUND);
            P.Rect(Pos + UNDER[i], new(1.5f, 1.5f), ENERGY.WithAlpha(0.45f + 0.55f * lit), ORDER_UNDERGROUND + 1, unlit: true);
        }
    }

    /// <summary>Draws the crystal's glitter: the fuller the crystal, the more of it.</summary>
    void Glints(float dt)
    {
        if (ChargeLeft <= 0) return;
        float k = ChargeLeft / Math.Max(1, Full);
        glintT += dt;
        if (glintT >= GLINT_TIME) (glintT, glintAt) = (-Vary(0.3f, 1.2f) / (k + 0.5f), new(Vary(-6, 6), Vary(6, 6 + 16 * k)));
        if (glintT > 0) DrawGlint(Pos + glintAt, Maths.Sin(Maths.PI * glintT / GLINT_TIME));

        moteT -= (2.5f * k + 0.5f) * dt;
        if (moteT > 0) return;
        moteT += 1;
        Motes.Emit(Pos + new Vector2(Vary(-5, 5), Vary(8, 8 + 14 * k)), new(Vary(-2, 2), Vary(6, 12)), Vary(0.8f, 1.4f),
            ENERGY.WithAlpha(0.9f), size: 1, Motes.Look.Glow, drag: 0.5f, twinkle: 2, order: Band + L_GEAR, unlit: true);
    }

    void DrawGlint(Vector2 at, float brightness)
    {
        float reach = 3 * brightness + 1;
        var color = GLINT.WithAlpha(0.95f * brightness);
        P.Rect(at - new Vector2(reach, 0.5f), new(2 * reach, 1), color, BandBehind + L_GEAR, unlit: true);
        P.Rect(at - new Vector2(0.5f, reach), new(1, 2 * reach), color, BandBehind + L_GEAR, unlit: true);
        P.Glow(at, 4 * brightness, ENERGY.WithAlpha(0.4f * brightness), BandBehind + L_GEAR);
    }
}
