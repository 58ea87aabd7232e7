namespace Tarnwel;

// Sheets of rock and darkness, the sack and the eye between them, and the arm in front. These three are painted as they move.
public partial class RiftBoss
{
    /// <summary>Sorting orders within the boss's band.</summary>
    const int L_SACK = 1, L_SACK_GLOW = 2, L_EYE = 3, L_DROOL = 4, L_ROCK = 5, L_FRONT = 6, L_EMBERS = 7, L_DUST = 8,
        L_CHARGE = 9, L_MUZZLE = 10, L_SHIELD = 11, L_GORE_POOL = 15;

    /// <summary>Sorting order of the arm within the titan's band, above a titan that stands under it.</summary>
    const int ARM_OVER_TITAN = 12;

    /// <summary>Sorting orders of cracks in the ground and of blasts, whatever the boss's band.</summary>
    const int ORDER_CRACKS = ORDER_UNDERGROUND + 1, ORDER_BLAST = ORDER_SHOT - 7;

    /// <summary>Seconds between two paints of the sack.</summary>
    const float SACK_EVERY = 1 / 15f;

    /// <summary>Radius of the arm's tip in pixels.</summary>
    const float TIP_R = 3.5f;

    RiftSack sack;
    RiftEye eye;
    RiftArm arm;
    Sprite[] drool;
    SpriteRenderer darkSr, embersSr, sackSr, sackGlowSr, eyeSr, droolSr, armSr;
    Light2D eyeLight;

    /// <summary>Seconds until the sack is painted again.</summary>
    float sackT;

    /// <summary>How far the arm's whiskers are out, from 0 to 1.</summary>
    float whisk;

    /// <summary>End of the names of the sheets that are painted separately for each end of the map.</summary>
    string Suffix => side < 0 ? "_l" : "";

    void Build()
    {
        Tex.Warm(Tex.RIFT);
        Tex.Warm(Tex.RIFT_SIDED, side);
        Material lit = World.LitMaterial, unlit = World.UnlitMaterial;
        darkSr = Sheet("rift_boss_dark", layer: 0, unlit);
        Sheet("rift_boss_rock", L_ROCK, lit);
        Sheet("rift_boss_front", L_FRONT, lit);
        embersSr = Sheet("rift_boss_embers", L_EMBERS, unlit);

        sack = new(side, seed: 5);
        sack.PlanWounds(Maths.RoundInt(X));
        // On the left end of the map the sack is mirrored: its right edge becomes the left one.
        var corner = new Vector2(side < 0 ? RiftArt.PAD - sack.X0 - sack.W : sack.X0 - RiftArt.PAD, 0);
        sackSr = Part("sack", sack.Flesh.SpriteFor(Object), corner, Band + L_SACK, lit);
        sackGlowSr = Part("sack_glow", sack.Glow.SpriteFor(Object), corner, Band + L_SACK_GLOW, unlit);

        eye = new(side) { Close = 1 };
        eyeSr = Part("eye", eye.Canvas.SpriteFor(Object), EyeCorner(dy: 0), Band + L_EYE, unlit);
        drool = Tex.Maybe("rift_drool");
        droolSr = Object.AddSprite("drool", unlit, Band + L_DROOL, shown: false);

        arm = new(side, sack.Skin);
        armSr = Part("arm", arm.Canvas.SpriteFor(Object), arm.Corner, BAND_TITAN + ARM_OVER_TITAN, lit);
        eyeLight = World.MakeLight(Object, EyeLocal, LIGHT_ASLEEP, new(0.7f, 0.35f, 1), scale: 2.2f, managed: false);
        Draw(dt: 0);
    }

    SpriteRenderer Sheet(string name, int layer, Material mat)
    {
        name += Suffix;
        if (Tex.Maybe(name) is [var picture, ..])
            return Part(name, picture, SheetLocal(RiftArt.BW / 2, RiftArt.BH), Band + layer, mat);
        Log.Error($"Босс-Глаз: нет листа Sprites/{name}{RiftArt.REPAINT}");
        return null;
    }

    SpriteRenderer Part(string name, Sprite sprite, Vector2 at, int order, Material mat) =>
        Object.AddSprite(name, mat, order, sprite, Maths.Round(at));

    /// <summary>Returns the place of the eye's canvas.</summary>
    /// <param name="dy">Pixels by which the breathing sack raises the eye.</param>
    Vector2 EyeCorner(float dy) => EyeLocal - RiftEye.Center + new Vector2(0, dy);

    void Draw(float dt)
    {
        sackT -= dt;
        float dy = Maths.Round((RiftArt.EYE_AT.Y - RiftArt.SACK_C.Y) * (RiftArt.Stretch(breath) - 1));
        eyeSr.Object.LocalPosition = Jolt + EyeCorner(dy);
        Drool(dt, dy);
        whisk = phase switch
        {
            Phase.Sleep or Phase.Wake or Phase.Watch or Phase.Doze => 0,
            Phase.Emerge  => Math.Max(whisk, Ease.Smooth(Maths.Share(0.3f, 1, Progress))),
            Phase.Retract => Math.Min(whisk, 1 - Ease.Smooth(1.6f * Progress)),
            Phase.Rub     => Math.Max(whisk, Ease.Smooth(pt / RUB_IN)),
            _             => 1,
        };
        if (Painter.Worth(new(X - RiftArt.BW, Pos.Y - RiftArt.BH, 2 * RiftArt.BW, 2 * RiftArt.BH))) Paint();
        else sack.SettleWounds();
    }

    /// <summary>Paints the flesh as it is now. It is only shown: no rule of play depends on it.</summary>
    internal void Paint()
    {
        if (sackT <= 0)
        {
            sackT = SACK_EVERY;
            sack.Damage = Maths.Clamp01((MaxHp - HpNow) / Math.Max(MaxHp, 1));
            sack.Render(breath, clock, Charging, ChargeK, flow);
        }
        eye.Render();
        arm.Render(pose, TIP_R, whisk, phase: 7 * clock, bristle, clock);
    }

    void HideFlesh()
    {
        gone = true;
        sackSr.Enabled = sackGlowSr.Enabled = eyeSr.Enabled = armSr.Enabled = droolSr.Enabled = eyeLight.Enabled = false;
    }
}
