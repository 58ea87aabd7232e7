namespace Tarnwel;

// A turret's living printer: it blinks, opens its gate to print, lets off steam afterwards, and melts away when the mast stands.
public partial class Turret
{
    /// <summary>Frames per second of the waiting printer.</summary>
    const float LIVE_FPS = 8;

    /// <summary>Speed at which the gate opens or shuts, in whole ways per second.</summary>
    const float GATE_SPEED = 2.2f;

    /// <summary>Number of frames at the start that show the printer waking, once.</summary>
    const int LIVE_WARM = 6;

    /// <summary>Seconds for which steam comes out.</summary>
    const float VENT_TIME = 2.9f;

    /// <summary>Seconds from the gate's closing to the steam.</summary>
    const float VENT_WAIT = 0.4f;

    /// <summary>Seconds in which the printer slides down the finished mast.</summary>
    const float GONE_SLIDE = 1.6f;

    /// <summary>Seconds in which the printer then melts.</summary>
    const float GONE_MELT = 5;

    /// <summary>Places of the two right vents, in pixels from the printer's mouth; the left ones mirror them.</summary>
    static readonly Vector2[] VENTS = [new(14, 2), new(18, -3)];
    static readonly Color STEAM = new(0.88f, 0.9f, 0.93f);

    /// <summary>Frames that the waiting printer has played: not seconds, despite the name.</summary>
    float liveT;

    /// <summary>How far the printer's gate is open, from 0 to 1: not seconds, despite the name.</summary>
    float gateT;

    /// <summary>Seconds for which steam still comes out, and seconds until it begins to.</summary>
    float ventT, ventWait;

    /// <summary>Puffs of steam that are due, with fractions: each whole one is emitted and taken off.</summary>
    float ventEmit;

    /// <summary>Seconds since the printer, no longer needed, began to slide down the mast; −1 while it is still in use.</summary>
    float goneT = -1;

    /// <summary>Height in pixels from which the printer slides down.</summary>
    float goneFrom;

    /// <summary>Whether the gate was open in the previous frame.</summary>
    bool gateOpen;

    /// <summary>Number of puffs of steam so far; they come from the four vents in turn.</summary>
    int ventNext;

    void RunPrinter(float dt)
    {
        DrawNeed();
        MeltPart(dt);
        SpiralScreen(dt);
        PrinterGone(dt);
        DrawFeed(dt);
        DrawBeg();
        // In Opening it is the turret's heap that opens, not the printer's gate.
        if (State == Phase.Printing) Print(dt);
        else if (State == Phase.Opening) Open(dt);
        if (goneT < 0 && printerSr.Lives())
        {
            SlideAntenna(dt);
            AnimatePrinter(dt);
        }
        RunMast();
        if (State != Phase.Printing || MastDone) return;
        DrawCloud();
        DrawHotEdge();
    }

    void AnimatePrinter(float dt)
    {
        printerSr.Object.LocalPosition = new(0, PrinterY);
        gateT = Maths.Toward(gateT, State == Phase.Printing ? 1 : 0, GATE_SPEED * dt);
        bool open = gateT > 0.01f;
        if (open) Forge();
        else
        {
            int n = (int)(liveT += LIVE_FPS * dt), loop = Math.Max(liveF.Length - LIVE_WARM, 1);
            printerSr.Sprite = Tex.Pick(liveF, n < LIVE_WARM ? n : LIVE_WARM + (n - LIVE_WARM) % loop);
            if (gateOpen) (ventT, ventWait) = (VENT_TIME, VENT_WAIT);
        }
        gateOpen = open;
        if (ventT > 0) Vent(dt);
    }

    /// <summary>Shows the printer with its gate open, and plays its sounds.</summary>
    void Forge()
    {
        // An open gate flutters between its last frame and the one before.
        bool flutters = gateT > ALL_OUT && Maths.Sin(9 * WorldTime.Now) > 0.4f;
        printerSr.Sprite = Tex.Pick(gateF, flutters ? gateF.Length - 2 : Maths.RoundInt(gateT * (gateF.Length - 1)));
        DrawMouth();
        DrawForge();
        Sfx.Hold(this, "turret_forge", X, gain: gateT);
        if (State == Phase.Printing) Sfx.Hold(this, "turret_printhead", X, gain: gateT);
    }

    void Vent(float dt)
    {
        // JITTER: pixels per second by which a puff's speed may differ in each direction.
        const float PUFFS_PER_SECOND = 44, JITTER = 1.5f;
        if (ventWait > 0)
        {
            ventWait -= dt;
            return;
        }
        float k = Maths.Clamp01((ventT -= dt) / VENT_TIME);
        for (ventEmit += PUFFS_PER_SECOND * dt * MathF.Sqrt(k); ventEmit >= 1; ventEmit--)
        {
            int i = ventNext++ % 4;
            var mirror = new Vector2(i < 2 ? -1 : 1, 1);
            var speed = Vector2.Normalize(mirror) * (16 + 18 * k + Vary(-3, 3));
            speed += new Vector2(Vary(-JITTER, JITTER), Vary(-JITTER, JITTER));
            Motes.Emit(Mouth + VENTS[i % 2] * mirror, speed, Vary(0.55f, 0.9f), STEAM.WithAlpha(0.34f * (0.35f + 0.65f * k)),
                size: 0.8f, Motes.Look.Puff, accel: new(0, 6), drag: 1.8f, grow: 3.2f, order: printerSr.Order + 2);
        }
    }

    /// <summary>Called in every frame: slides a printer that is no longer needed down the mast, and melts it there.</summary>
    void PrinterGone(float dt)
    {
        if (goneT < 0) return;
        goneT += dt;
        float y = goneFrom * (1 - Ease.Smooth(goneT / GONE_SLIDE)), melted = (goneT - GONE_SLIDE) / GONE_MELT;
        if (melted >= 1 || !printerSr.Lives())
        {
            RemovePrinter();
            return;
        }
        printerSr.Object.LocalPosition = new(0, y);
        if (melted < 0)
        {
            antennaSr.Object.LocalPosition = new(0, y + ANTENNA_AT);
            return;
        }
        Remove(ref antennaSr);
        printerSr.Sprite = Tex.Pick(printerMeltF, (int)(melted * printerMeltF.Length));
        DrawGoneDust(printerSr.Object.Position + new Vector2(0, 14), melted);
    }

    void RemovePrinter()
    {
        Remove(ref printerSr);
        Remove(ref antennaSr);
        Remove(ref begSr);
        goneT = -1;
    }
}
