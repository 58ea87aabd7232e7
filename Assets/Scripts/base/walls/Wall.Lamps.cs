namespace Tarnwel;

// Lights with which a wall asks for energy, builders or repairmen.
public partial class Wall
{
    /// <summary>
    /// Pixels by which the antenna's foot is higher than the lamp that calls a builder. The lamp stands on the scaffold's
    /// uppermost plank, between the ends of the poles.
    /// </summary>
    const float LAMP_UP = 4;

    /// <summary>Seconds in which the repair lamp fades in or out.</summary>
    const float REPAIR_LAMP_FADE = 0.6f;

    /// <summary>Height of the repair lamp in pixels.</summary>
    const int REPAIR_LAMP_H = 3;

    /// <summary>Pixels: size of a light that shows the price, and the distance from one light to the next.</summary>
    const float PIP_SIZE_WALL = 1, PIP_STEP_WALL = 2;

    /// <summary>Pixels from the wall's foot to the first light of the price, on the right side of the base.</summary>
    const float PIPS_X = -4.5f, PIPS_Y = 5;

    /// <summary>Seconds from one run of the climbing lights to the next.</summary>
    const float CHASE_CYCLE = 1.8f;

    /// <summary>Seconds in which the lights climb.</summary>
    const float CHASE_RUN = 1.1f;

    /// <summary>
    /// How far the glow of the climbing light reaches ahead of its head, and how far behind it. The unit is the distance between
    /// two lamps.
    /// </summary>
    const float CHASE_RISE = 0.6f, CHASE_TAIL = 1.6f;

    /// <summary>Seconds by which the climbing lights are ahead for each pixel between a wall and the world's middle.</summary>
    const float CHASE_LEAD = 0.013f;

    /// <summary>
    /// Pixels from the middle of the wall's foot to the repair lamp, by the wall's level, for walls right of the base; left of
    /// it, x is mirrored. At level 0 there is no wall: one was taken off a test stand, and its lamp still goes out.
    /// </summary>
    static readonly float[] REPAIR_LAMP_X = [-5, -5, -5, -2], REPAIR_LAMP_Y = [21, 21, 37, 44];

    /// <summary>
    /// Pixels from the wall's foot to the lights that climb an empty place on two chains, and to the lantern between them.
    /// </summary>
    static readonly float[] CHAIN_X = [-8, 7], CHAIN_Y = [3, 6, 9, 12, 15, 18];
    static readonly Vector2 LANTERN = new(-1, 15);
    static readonly Color CHASE_LIT = new Color32(86, 200, 236), CHASE_HOT = new Color32(214, 246, 255);

    /// <summary>Whether the wall is damaged, and has been without a blow long enough to ask for a repairman.</summary>
    bool repairCallOn;

    /// <summary>Seconds since the last blow, or since the wall was built or loaded if that is less.</summary>
    float quietT;
    /// <summary>Opacity of the repair lamp, 0 to 1.</summary>
    float repairLampFade;

    /// <summary>
    /// Draws the lights that show the price. They rise and sink with the marker, of which markDrop pixels are in the ground.
    /// </summary>
    void DrawCostPips() =>
        Beacon.NeedColumn(Pos + new Vector2(PIPS_X * Side, PIPS_Y - markDrop), Maths.RoundInt(Price), Paid,
            PIP_SIZE_WALL, PIP_STEP_WALL, Band + 5, clipY: Pos.Y);

    /// <summary>Draws the lights that climb the chains of an empty place.</summary>
    void DrawChase()
    {
        if (Level > 0 || Pending || Ruin > 0) return;
        float t = Maths.Repeat(WorldTime.Now + Math.Abs(X) * CHASE_LEAD, CHASE_CYCLE), shine = LightCore.LightK(X);

        // The lamp at which the light's head is, counted from 0. It starts at −1, below the first lamp. Between two runs it is
        // above the last one by more than the length of its tail, so that all lamps are dark.
        float run = t < CHASE_RUN ? Ease.Smooth(t / CHASE_RUN) * (CHAIN_Y.Length + 1.5f) - 1 : CHAIN_Y.Length + 2;
        for (int i = 0; i < CHAIN_Y.Length; i++)
        {
            // Number of lamps by which the light's head has passed this one; below 0 it is still to come.
            float passed = run - i;
            float bright = passed < 0 ? Math.Max(1 + passed / CHASE_RISE, 0) : Math.Max(1 - passed / CHASE_TAIL, 0);
            bright *= bright;
            if (bright > 0.01f && CHAIN_Y[i] >= markDrop) DrawChaseLights(CHAIN_Y[i] - markDrop, bright, shine);
        }
        DrawLantern(t, shine);
    }

    /// <param name="shine">How strongly lamps shine now, 0 to 1.</param>
    void DrawChaseLights(float y, float bright, float shine)
    {
        var color = Color.Lerp(CHASE_LIT, CHASE_HOT, (bright - 0.7f) / 0.3f);
        foreach (float x in CHAIN_X)
        {
            var at = Pos + new Vector2(x, y);
            P.Rect(at, Vector2.One, color.WithAlpha(Math.Min(1.4f * bright, 1)), Band + 5, unlit: true);
            P.Glow(at + new Vector2(0.5f, 0.5f), 3.5f, color.WithAlpha(0.35f * bright * shine), Band + 5);
        }
    }

    /// <summary>Draws the lantern: it flashes when the climbing lights have passed the top, and goes out slowly.</summary>
    void DrawLantern(float t, float shine)
    {
        // Seconds: when in the cycle the lantern flashes, and how long the flash takes to fade to a third. At FLASH the climbing
        // lights have just passed the top: that is 0.92 of CHASE_RUN, so change both together.
        const float FLASH = 1.012f, FADE = 0.18f;
        float alpha = 0.6f * Maths.Exp(-((t >= FLASH ? t : t + CHASE_CYCLE) - FLASH) / FADE);
        if (alpha <= 0.01f || LANTERN.Y < markDrop) return;
        var at = Pos + LANTERN - new Vector2(0, markDrop);
        P.Rect(at, new(2, 2), CHASE_HOT.WithAlpha(alpha), Band + 6, unlit: true);
        P.Glow(at + Vector2.One, 6, CHASE_LIT.WithAlpha(0.4f * alpha * shine), Band + 6);
    }

    void CallBuilderLamp()
    {
        if (!Pending || BuilderAtWork) return;
        var at = Pos + new Vector2(2, VisualTop + MAST_UP - LAMP_UP);
        Blinker.Call(Robot.Role.Builder, at, Band + L_GEAR, height: 2, Blinker.Seed(this), call: true);
        // The missing builder's hologram stands where he would work.
        WorkerGhost.Draw(Robot.Role.Builder, Pos - new Vector2(Side * Robot.WORK_STAND, 0), Band + 6, left: Side < 0);
    }

    void TrackRepairCall(float dt)
    {
        quietT += dt;
        repairCallOn = Damaged && quietT >= Cfg.repairLampQuiet;
    }

    void CallRepairLamp(float dt)
    {
        bool call = repairCallOn && Repairer is not { AtWork: true };
        repairLampFade = Maths.Toward(repairLampFade, call ? 1 : 0, dt / REPAIR_LAMP_FADE);
        if (repairLampFade <= 0.01f) return;
        float x = REPAIR_LAMP_X[Level];
        var at = Pos + new Vector2(Side > 0 ? x : -x - Blinker.Width(REPAIR_LAMP_H), REPAIR_LAMP_Y[Level]);
        Blinker.Call(Robot.Role.Repairman, at, Band + L_GEAR, REPAIR_LAMP_H, Blinker.Seed(this), call, repairLampFade);
    }
}
