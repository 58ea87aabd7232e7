namespace Tarnwel;

// The pictures of the wreck: hull, pilot, hatch, and the arm on which it crawls.
public partial class Protagonist
{
    /// <summary>Rate per second at which the wreck takes its dark colour.</summary>
    const float TINT_RATE = 5;

    /// <summary>Seconds in which the hatch opens and the arm comes out of it.</summary>
    const float ARM_SWAP = 0.3f;

    /// <summary>Brightness of the halo around the wreck's headlight, and of the headlight's beam.</summary>
    const float WRECK_LIGHT = 0.3f, WRECK_BEAM = 0.9f;

    /// <summary>Number of the arm's frames in which it reaches out, and of those in which it pulls.</summary>
    const int ARM_REACH_FRAMES = 8, ARM_PULL_FRAMES = 8;

    /// <summary>The arm's frames in pixels: their width, the shoulder's column, and the rows below the ground line.</summary>
    const float ARM_FRAME_W = 48, ARM_SHOULDER_PX = 6.5f, ARM_GROUND_ROWS = 3;

    /// <summary>Pixels from the shoulder to the middle of a frame.</summary>
    const float ARM_MID = ARM_FRAME_W / 2 - ARM_SHOULDER_PX;

    /// <summary>
    /// Pixels from the shoulder to the hand in the first frame that pulls and in the last, and pixels by which the hand may slip.
    /// </summary>
    const float ARM_PULL_FROM = 33, ARM_PULL_TO = 10.5f, ARM_SLIP = 2;

    /// <summary>Pixels from the hatch's place in the hull to that of its picture.</summary>
    static readonly Vector2 HATCH_PICTURE = new(3, -7);

    /// <summary>WRECK_TINT: a wreck. HIT_TINT: a walker's flicker before it blows up. WHITE_HOT: the blast, and a hit on a wreck.</summary>
    static readonly Color
        WRECK_TINT = new(0.72f, 0.72f, 0.78f), HIT_TINT = new(1, 0.55f, 0.5f), WHITE_HOT = new(1, 0.96f, 0.86f);

    SceneObject wreckRoot;
    SpriteRenderer wreckTorso, wreckHead, wreckHatch, wreckCrawlArm;

    /// <summary>Pixels by which the hull is above the ground, and by which it is shifted ahead.</summary>
    float wreckY, wreckShift;
    Color wreckTint = Color.White;

    /// <summary>Shares from 0 to 1: how brightly the pilot's helmet glows, and how much of ARM_SWAP is over.</summary>
    float headGlow, armSwap;

    /// <summary>Seconds until the wreck sparks or smokes again.</summary>
    float fxT;

    void EnsureWreck()
    {
        if (!wreckRoot.Lives())
        {
            wreckRoot = new("wreck", Object);
            wreckTorso = WreckLayer("torso");
            wreckHead = WreckLayer("head");
            wreckHatch = WreckLayer("hatch");
            wreckCrawlArm = WreckLayer("crawl_arm");
        }
        DressWreck();
        SetWreckOrder(Band);
    }

    /// <summary>Gives the wreck the pictures of the walker's kind, in its player's colour.</summary>
    void DressWreck()
    {
        if (!wreckRoot.Lives()) return;
        wreckTorso.Sprite = WreckHull();
        wreckHead.Sprite = WreckPilot();
    }

    SpriteRenderer WreckLayer(string name) => wreckRoot.AddSprite(name, World.LitMaterial, shown: false);

    void SetWreckOrder(int band)
    {
        if (!wreckRoot.Lives()) return;
        wreckTorso.Order = band + 5;
        wreckHead.Order = wreckHatch.Order = band + 6;
        wreckCrawlArm.Order = band + 7;
    }

    void HideWreck()
    {
        if (!wreckRoot.Lives()) return;
        wreckTorso.Enabled = wreckHead.Enabled = wreckHatch.Enabled = wreckCrawlArm.Enabled = false;
    }

    void PlaceWreck(float torsoY)
    {
        var sheet = Drawing;
        wreckY = torsoY;
        wreckRoot.Scale = new(Maths.Side(Facing), 1);
        wreckTorso.Object.LocalPosition = new(WalkerParts().TorsoX + wreckShift, torsoY);
        var hull = new Vector2(wreckShift, torsoY - sheet.HullBottom);
        wreckHead.Object.LocalPosition = sheet.PilotHead + hull;
        wreckHead.Enabled = wreckTorso.Enabled && wreckHead.Sprite.Lives() && !PilotAway;
        wreckHatch.Object.LocalPosition = sheet.Hatch + HATCH_PICTURE + hull;
        // The hatch is open before the arm has come out of it.
        if (sheet.HatchStrip != null) wreckHatch.Sprite = Swung(Tex.Frames(sheet.HatchStrip), armSwap * 1.6f);
    }

    /// <summary>Returns the frame of a strip at a progress from 0 to 1.</summary>
    static Sprite Swung(Sprite[] strip, float k) =>
        strip.Length == 0 ? null : strip[Maths.RoundInt(Maths.Clamp01(k) * (strip.Length - 1))];

    Color WreckColor => Color.Lerp(wreckTint, WHITE_HOT, hitFlash * 0.8f);

    void PaintWreck(float alpha)
    {
        if (!wreckRoot.Lives()) return;
        var c = WreckColor;
        wreckTorso.Color = wreckHatch.Color = c.WithAlpha(alpha);
        wreckHead.Color = Color.Lerp(c, Color.White, headGlow * 0.6f).WithAlpha(alpha);
    }

    /// <summary>Share of the arm that has grown out of the hull, from 0 to 1. The hatch opens before it.</summary>
    float ArmGrown => Maths.Clamp01((armSwap - 0.45f) / 0.55f);

    void PaintArm(float alpha)
    {
        if (!wreckRoot.Lives()) return;
        var grow = Drawing.CrawlGrow is { } name ? Tex.Maybe(name) : null;
        float slip = 0;
        bool shown = !lying && wreckTorso.Enabled;
        if (grow == null) alpha *= Ease.Smooth(ArmGrown);
        if (grow != null && armSwap < 1)
        {
            // A wreck that is blown up now keeps its half-grown arm until the flash is over.
            alpha = Ease.Smooth(fade);
            shown &= ArmGrown > 0;
            wreckCrawlArm.Sprite = Swung(grow, ArmGrown);
        }
        else wreckCrawlArm.Sprite = ArmFrame(out slip);
        wreckCrawlArm.Enabled = shown && alpha > 0.01f;
        wreckCrawlArm.Object.LocalPosition = new(WalkerParts().FrontShoulderX + wreckShift + slip + ARM_MID, -ARM_GROUND_ROWS);
        wreckCrawlArm.Color = WreckColor.WithAlpha(alpha);
    }

    /// <summary>Returns the frame whose hand is nearest to where the hand is planted; the picture slips by the rest.</summary>
    Sprite ArmFrame(out float slip)
    {
        slip = 0;
        if (crawlU > 0 && crawlU < REACH_PART) return ArmPicture(Maths.RoundInt(crawlU / REACH_PART * (ARM_REACH_FRAMES - 1)));
        const float STEP = (ARM_PULL_FROM - ARM_PULL_TO) / (ARM_PULL_FRAMES - 1);
        float toHand = (armHand.X - X) * Facing - WalkerParts().FrontShoulderX - wreckShift;
        int k = Math.Clamp(Maths.RoundInt((ARM_PULL_FROM - toHand) / STEP), 0, ARM_PULL_FRAMES - 1);
        slip = Math.Clamp(toHand - (ARM_PULL_FROM - STEP * k), -ARM_SLIP, ARM_SLIP);
        return ArmPicture(ARM_REACH_FRAMES + k);
    }

    Sprite ArmPicture(int frame)
    {
        var strip = Tex.Frames(Drawing.CrawlArm);
        return strip.Length == 0 ? null : strip[Math.Min(frame, strip.Length - 1)];
    }

    /// <summary>Updates all pictures of the wreck for one frame.</summary>
    void Pose(float dt, World w)
    {
        armSwap = Maths.Toward(armSwap, 1, dt / ARM_SWAP);
        PlaceWreck(dragShake);
        WreckLife(dt, w);
        PaintWreck(Ease.Smooth(fade));
        PaintArm(Ease.Smooth(fade));
    }

    /// <summary>Lets the wreck's lamps flicker; now and then it sparks or smokes.</summary>
    void WreckLife(float dt, World w)
    {
        float now = WorldTime.Now, bright = 0.9f + 0.2f * Maths.Perlin(now * 2.2f, 0.37f);
        var dim = new Color(WRECK_TINT.R * bright, WRECK_TINT.G * bright, WRECK_TINT.B * bright);
        wreckTint = Color.Lerp(wreckTint, dim, Ease.Approach(TINT_RATE * dt));
        headGlow = Ease.Smooth((Maths.Perlin(now * 1.3f, 5.1f) - 0.6f) * 4);
        Headlight(dt, fade * WRECK_LIGHT * (0.6f + 0.8f * headGlow), fade * WRECK_BEAM * (0.92f + 0.08f * headGlow));
        fxT -= dt;
        // In a room the wreck would spark and smoke out in the street.
        if (fxT > 0 || fade < 1 || InSecret) return;
        fxT = Vary(0.7f, 1.6f);
        if (SharedRandom.Chance(0.6f)) w.Sparks(Pos + new Vector2(0, 11));
        else w.MachinePuff(Pos + new Vector2(Vary(-6, 6), 3), big: false);
    }

    /// <summary>Brings the headlight nearer to a brightness, and puts it where the glass is.</summary>
    /// <param name="halo">Brightness of its halo.</param>
    /// <param name="beam">Brightness of its beam; below 0 it is as bright as the halo.</param>
    void Headlight(float dt, float halo, float beam = -1)
    {
        float share = Ease.Approach(6 * dt);
        headlightK = Maths.Lerp(headlightK, halo, share);
        beamK = Maths.Lerp(beamK, beam < 0 ? halo : beam, share);
        LampTint(headlightK, beamK);
        var visor = Visor;
        if (!wreckTorso.Lives() || !wreckTorso.Enabled)
        {
            AimLamp(new(visor.X * Facing, visor.Y + fallY - fallFrom));
            return;
        }
        AimLamp(new((visor.X + wreckShift) * Facing, wreckY + visor.Y - Drawing.HullBottom));
    }
}
