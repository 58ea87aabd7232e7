using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Steers the world's camera: it can be dragged and thrown with the mouse, moved by the wheel or the arrows, or sent to a place.
public sealed partial class RaidRange
{
    /// <summary>Turn of the wheel, in notches, up to which it counts as still.</summary>
    const float LEAST_WHEEL = 0.01f;

    /// <summary>If the camera is more than this many pixels from where it was put, something else has moved it.</summary>
    const float MOVED_ELSEWHERE = 2;

    /// <summary>Pixels beyond World.SpanHalf, which itself lies far outside the map, to which the camera may go.</summary>
    const float BEYOND_SPAN = 200;

    /// <summary>
    /// Pixels to the nearest open cave when the camera is sent there: CAVE_INSIDE from the view's edge; without a camera,
    /// CAVE_BLIND from the view's middle.
    /// </summary>
    const float CAVE_INSIDE = 150, CAVE_BLIND = 170;

    /// <summary>Pixels per second: a notch of the wheel changes the camera's speed by SPEED_STEP, up to SPEED_MOST.</summary>
    const float SPEED_STEP = 5, SPEED_MOST = 2000;

    /// <summary>The view that the mouse and the keys steer. MoveView puts the world's camera there.</summary>
    readonly HandCam view = new();

    /// <summary>X that the world's camera was given last.</summary>
    float lastSet;

    /// <summary>Speed of the camera by the arrow keys, in pixels per second; negative until the setting is read.</summary>
    float camSpeed = -1;
    Label camSpeedText;

    void Steer()
    {
        float dt = Math.Min(RealClock.Dt, HandCam.LONGEST_FRAME), x = w.InspectViewX(0);
        if (Math.Abs(x - lastSet) > MOVED_ELSEWHERE) view.Nudge(x - view.X);
        int way = (GameInput.Held(GameInput.Command.Right) ? 1 : 0) - (GameInput.Held(GameInput.Command.Left) ? 1 : 0);
        view.Nudge(dt * CamSpeed * way);
        clicked |= view.Step(cam, dt);
        MoveView();
    }

    void MoveView()
    {
        view.Keep(World.SpanHalf + BEYOND_SPAN);
        (w.InspectAt, w.InspectSnap, lastSet) = (view.X, true, view.X);
    }

    void LookAtCave(bool snap)
    {
        float inside = Camera.Main is { } eye ? Math.Max(eye.HalfWidth - CAVE_INSIDE, 0) : CAVE_BLIND;
        float x = side * (Lair(side) - inside);
        view.GlideTo(x);
        if (!snap) return;
        view.Reset(x);
        MoveView();
    }

    /// <summary>Speed by the arrow keys. Until somebody changes it, the camera keeps up with boogies, a kind of creature.</summary>
    float CamSpeed
    {
        get
        {
            if (camSpeed >= 0) return camSpeed;
            var cfg = GameConfig.I.enemies;
            float usual = (cfg.speedBoogieLegs + cfg.speedBoogieCrawl + cfg.speedBoogieHop + cfg.speedBoogieTentacles) / 4;
            return camSpeed = Prefs.Float(PREFS + "camspeed", Maths.Round(usual));
        }
    }

    void BuildCamSpeed()
    {
        const float SPEED_X = 244;
        var box = Panel(top, "camspeed", BTN);
        At(box, TOP_LEFT, TOP_LEFT, new(SPEED_X, BTN_Y), new(SPEED_W, BTN_H));
        box.Add<Wheel>().On = TurnSpeed;
        var icon = Glyph(box, I_PAN, 15, DIM);
        icon.Align = TextAlign.Left;
        Fill(icon, Vector2.Zero, Vector2.One, new(6, 0), Vector2.Zero);
        camSpeedText = PlainText(box, Whole(CamSpeed), 15, INK, TextAlign.Right, bold: true);
        Fill(camSpeedText, Vector2.Zero, Vector2.One, Vector2.Zero, new(-7, 0));
    }

    void TurnSpeed(float amount)
    {
        camSpeed = Math.Clamp(CamSpeed + (amount >= 0 ? SPEED_STEP : -SPEED_STEP), SPEED_STEP, SPEED_MOST);
        Prefs.Set(PREFS + "camspeed", camSpeed);
        Prefs.Save();
        SetText(camSpeedText, Whole(camSpeed));
    }

    /// <summary>Passes on how far the wheel was turned over its object.</summary>
    public sealed class Wheel : Component, IScroll
    {
        public Action<float> On;

        public void OnScroll(PointerEvent e)
        {
            if (Math.Abs(e.Wheel.Y) > LEAST_WHEEL) On(e.Wheel.Y);
        }
    }
}
