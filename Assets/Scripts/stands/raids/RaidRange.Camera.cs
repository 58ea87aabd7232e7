using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Steers the world's camera: it can be dragged and thrown with the mouse, moved by the wheel or the arrows, or sent to a place.
public sealed partial class RaidRange
{
    /// <summary>A press that moves the mouse by fewer pixels is a click.</summary>
    const float CLICK_SLOP = 4;

    /// <summary>Longest step of the camera, in seconds.</summary>
    const float MOST_DT = 0.05f;

    /// <summary>
    /// THROW_FADE: how fast a throw slows down. THROW_START, THROW_LEAST: pixels per second from which a throw begins, and at
    /// which it ends.
    /// </summary>
    const float THROW_FADE = 4, THROW_LEAST = 2, THROW_START = 1;

    /// <summary>Least movement of the wheel that counts.</summary>
    const float LEAST_WHEEL = 0.01f;

    /// <summary>Pixels by which the camera must be off its last place to have been moved by something else.</summary>
    const float MOVED_ELSEWHERE = 2;

    /// <summary>Pixels that the camera may go beyond the world's ends.</summary>
    const float BEYOND_WORLD = 200;

    /// <summary>
    /// Pixels from the view's edge to the front cave when the camera is sent there; CAVE_BLIND is used without a camera.
    /// </summary>
    const float CAVE_INSIDE = 150, CAVE_BLIND = 170;

    const float SPEED_STEP = 5, SPEED_MOST = 2000;

    /// <summary>X of the camera, the x to which it glides, and the x that the world was given last.</summary>
    float camNow, camGoal, lastSet;

    /// <summary>Speed of a throw, in pixels per second.</summary>
    float throwV;
    bool dragging, throwing;

    /// <summary>In pixels: the pointer in the last frame and at the press, and how far it has been from there.</summary>
    float dragLast, pressX, dragMoved;

    /// <summary>Speed of the camera by the arrow keys, in pixels per second; negative until the setting is read.</summary>
    float camSpeed = -1;
    Label camSpeedText;

    static GameConfig.InspectCfg Hand => GameConfig.I.inspect;

    void Steer(Mouse mouse, bool overUi)
    {
        float dt = Math.Min(RealClock.Dt, MOST_DT);
        DragView(mouse, overUi, dt);
        WalkView(dt);
        if (!overUi && Math.Abs(mouse.Wheel.Y) > LEAST_WHEEL)
        {
            throwing = false;
            camGoal -= upp * Display.Width * Hand.wheelStep * Math.Sign(mouse.Wheel.Y);
        }
        float x = w.InspectViewX(0);
        if (Math.Abs(x - lastSet) > MOVED_ELSEWHERE)
        {
            camNow = camGoal = x;
            throwing = false;
            throwV = 0;
        }
        else if (throwing) Roll(dt);
        else if (!dragging) camNow += (camGoal - camNow) * Ease.Approach(dt / Math.Max(Hand.wheelTime, 0.01f));
        MoveView();
    }

    void DragView(Mouse mouse, bool overUi, float dt)
    {
        float x = mouse.Position.X;
        if (mouse.Left.Down && !overUi)
        {
            (dragging, throwing) = (true, false);
            (dragMoved, throwV, camGoal) = (0, 0, camNow);
            dragLast = pressX = x;
        }
        if (dragging && mouse.Left.Held)
        {
            dragMoved = Math.Max(dragMoved, Math.Abs(x - pressX));
            float step = (dragLast - x) * upp, most = upp * Display.Width * Hand.throwMax;
            dragLast = x;
            if (dragMoved >= CLICK_SLOP) camGoal = camNow += step;
            throwV += ((dt > 0 ? Math.Clamp(step / dt, -most, most) : 0) - throwV) / 2;
        }
        if (!dragging || mouse.Left.Held) return;
        dragging = false;
        clicked = dragMoved < CLICK_SLOP;
        throwing = !clicked && Math.Abs(throwV) > THROW_START;
    }

    void WalkView(float dt)
    {
        int way = (GameInput.Held(GameInput.Command.Right) ? 1 : 0) - (GameInput.Held(GameInput.Command.Left) ? 1 : 0);
        if (way == 0) return;
        throwing = false;
        camGoal = camNow += dt * CamSpeed * way;
    }

    void Roll(float dt)
    {
        camGoal = camNow += dt * throwV;
        throwV *= Maths.Exp(-THROW_FADE * dt / Math.Max(Hand.throwDecay, 0.05f));
        throwing = Math.Abs(throwV) >= THROW_LEAST;
    }

    void MoveView()
    {
        float most = World.SpanHalf + BEYOND_WORLD;
        (camNow, camGoal) = (Math.Clamp(camNow, -most, most), Math.Clamp(camGoal, -most, most));
        (w.InspectAt, w.InspectSnap, lastSet) = (camNow, true, camNow);
    }

    void LookAt(float x) => (throwing, dragging, camGoal) = (false, false, x);

    void LookAtCave(bool snap)
    {
        float inside = Camera.Main is { } eye ? Math.Max(eye.HalfWidth - CAVE_INSIDE, 0) : CAVE_BLIND;
        LookAt(side * (Lair(side) - inside));
        if (!snap) return;
        camNow = camGoal;
        MoveView();
    }

    /// <summary>Speed by the arrow keys. Until somebody changes it, the camera keeps up with an average boogie.</summary>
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
        var box = Panel(top, "camspeed", BTN);
        At(box, TOP_LEFT, TOP_LEFT, new(244, BTN_Y), new(SPEED_W, BTN_H));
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
