namespace Tarnwel;

// The eye follows its foe, blinks, flutters once oxygen has turned the sky blue, and recoils from its own shots.
public partial class RiftBoss
{
    /// <summary>Pixels to a target at which the eye looks as far aside as it can.</summary>
    const float LOOK_SPAN = 180;

    /// <summary>LOOK_MOST: how far the eye turns aside at most; 1 is wholly. LOOK_SPEED: change of that per second.</summary>
    const float LOOK_MOST = 0.85f, LOOK_SPEED = 1.5f;

    /// <summary>Seconds of a single blink, and of one in a flutter.</summary>
    const float BLINK = 0.6f, FLUTTER_BLINK = 0.22f;

    /// <summary>Maximum seconds between two blinks of a flutter.</summary>
    const float FLUTTER_GAP = 0.18f;

    /// <summary>Minimum and maximum seconds between two flutters. They have nothing to do with Phase.Rub.</summary>
    const float RUB_GAP_MIN = 2.5f, RUB_GAP_MAX = 4.5f;

    /// <summary>Minimum and maximum blinks of a flutter.</summary>
    const int RUN_MIN = 3, RUN_MAX = 6;

    /// <summary>Pixels by which a shot shakes the eye, and by which it pushes it back.</summary>
    const float KICK_A = 3.2f, KICK_BACK = 3;

    /// <summary>Charge, from 0 to 1, from which the eye trembles.</summary>
    const float TREMBLE_FROM = 0.65f;

    const float DROOL_FPS = 12;

    /// <summary>Height of the drool's picture in pixels.</summary>
    const float DROOL_H = 40;
    const int DROOL_FRAMES = 20;

    /// <summary>Seconds until the next blink.</summary>
    float blinkT = 4;

    /// <summary>Share of the present blink that is over; −1 between two blinks.</summary>
    float blinkU = -1;

    /// <summary>Seconds for which the eye has drooled since its last shot; −1 when it has stopped.</summary>
    float droolT = -1;

    /// <summary>Number of blinks that are left of a flutter.</summary>
    int blinkRun;

    Vector2 EyeLocal => Mirrored(RiftArt.EYE_AT + Vector2.UnitY);
    Vector2 PupilWorld => Pos + EyeLocal + eye.PupilOffset + Jolt;

    /// <summary>Pixels by which a shot or the charge has moved the eye.</summary>
    Vector2 Jolt
    {
        get
        {
            if (kickT > 0)
            {
                float left = kickT / KICK_T, shake = KICK_A * left * Maths.Sqrt(left);
                return Maths.Round(shake * Maths.Sin(75 * clock) + KICK_BACK * left * left * side,
                    0.7f * shake * Maths.Cos(61 * clock));
            }
            if (!Charging || charge <= TREMBLE_FROM) return Vector2.Zero;
            // Thirty times a second the eye may jump by a pixel, the more often, the stronger the charge.
            int beat = Maths.FloorInt(30 * clock);
            float odds = 0.5f * Maths.Share(TREMBLE_FROM, 1, charge) + 0.35f;
            if (RiftArt.Grain(beat, 3, 71) >= odds) return Vector2.Zero;
            return new(RiftArt.Grain(beat, 5, 72) < 0.5f ? -1 : 1, RiftArt.Grain(beat, 7, 73) < 0.5f ? -1 : 0);
        }
    }

    /// <summary>Moves the eye and its lids for a frame.</summary>
    /// <param name="gaze">
    /// Whom a calm eye follows: its prey, or else the nearest player; null for nobody. An angry one follows its foe.
    /// </param>
    void MoveEye(float dt, bool night, Entity gaze)
    {
        // How far the lids shut after a shot, and under a blue sky.
        const float SQUINT = 0.28f, BLUE_SQUINT = 0.18f;
        if (phase != Phase.Sleep && (angry || gaze.Lives()))
        {
            float aside = ((angry ? FoeX : gaze.X) - WorldX(RiftArt.EYE_AT.X)) / LOOK_SPAN;
            eye.Look = Maths.Toward(eye.Look, Math.Clamp(aside, -1, 1) * LOOK_MOST, LOOK_SPEED * dt);
        }
        float lids = phase switch
        {
            Phase.Sleep => 1,
            Phase.Wake  => 1 - Ease.Smooth(Progress),
            Phase.Doze  => Ease.Smooth(Progress),
            _           => Blue ? Maths.Clamp01(blueK) * BLUE_SQUINT : 0,
        };
        if (EyeOpen && !night && !angry) lids += Blink(dt);
        LoadSpit(dt);
        (flashT, squintT, kickT) = (Math.Max(0, flashT - dt), Math.Max(0, squintT - dt), Math.Max(0, kickT - dt));
        eye.Close = Maths.Clamp01(lids + squintT / SQUINT_T * SQUINT);
        eye.Flash = flashT > FLASH_T / 2;
    }

    /// <summary>
    /// Moves the blink on; returns how far it shuts the lids. Under a blue sky the eye flutters: it blinks quickly several times
    /// in a row, and without a pause while the boss strikes.
    /// </summary>
    float Blink(float dt)
    {
        bool flutter = Blue && (Striking || blinkRun > 0);
        if (blinkU < 0)
        {
            blinkT = (flutter ? Math.Min(blinkT, FLUTTER_GAP) : blinkT) - dt;
            if (blinkT > 0) return 0;
            blinkU = 0;
            if (Blue && !flutter) blinkRun = SharedRandom.Range(RUN_MIN, RUN_MAX + 1);
            return 0;
        }
        blinkU += dt / (flutter ? FLUTTER_BLINK : BLINK);
        float shut = Maths.Sin(Maths.PI * blinkU);
        if (blinkU < 1) return shut * shut;
        (blinkU, blinkRun) = (-1, Math.Max(0, blinkRun - 1));
        if (flutter && (Striking || blinkRun > 0)) blinkT = Vary(0.06f, FLUTTER_GAP);
        else blinkT = Blue ? Vary(RUB_GAP_MIN, RUB_GAP_MAX) : Vary(3, 7);
        return 0;
    }

    /// <param name="dy">Pixels by which the breath has lifted the eye.</param>
    void Drool(float dt, float dy)
    {
        if (droolT < 0 || drool is not { Length: >= DROOL_FRAMES }) return;
        droolT += dt;
        int frame = (int)(droolT * DROOL_FPS);
        droolSr.Enabled = frame < DROOL_FRAMES;
        if (!droolSr.Enabled) droolT = -1;
        droolSr.Sprite = Tex.Pick(drool, frame);
        droolSr.Object.LocalPosition =
            Maths.Round(EyeLocal + Jolt + new Vector2(eye.PupilOffset.X, 3 - RiftArt.EYE_R.Y + dy - DROOL_H));
    }
}
