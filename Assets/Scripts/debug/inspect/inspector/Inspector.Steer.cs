namespace Tarnwel;

// Moves a view along the world: by dragging and throwing it, and by the wheel.
public static partial class Inspector
{
    /// <summary>A press that moves the pointer sideways by fewer pixels is a click.</summary>
    const float CLICK_SLOP = 4;

    /// <summary>A frame counts for at most this many seconds.</summary>
    const float LONGEST = 0.05f;

    /// <summary>Speeds in pixels per second: the least that a throw begins with, and that it ends at.</summary>
    const float LEAST_THROW = 1, THROW_ENDS = 2;

    /// <summary>If a view is more than this many pixels from where it was put, something else has moved it.</summary>
    const float TAKEN_AWAY = 2;

    /// <summary>Pixels beyond the world's ends to which a view may go.</summary>
    const float BEYOND = 200;

    /// <summary>Holds one seat's view.</summary>
    sealed class Hand
    {
        /// <summary>X at which the view is held, x to which it glides, and x at which it was put last.</summary>
        public float Now, Goal, LastSet;

        /// <summary>Speed of a throw in pixels per second, to the right.</summary>
        public float ThrowV;
        public bool Steering, Throwing;

        public void Stop() => (Steering, Throwing, ThrowV) = (false, false, 0);

        public void GlideTo(float x) => (Throwing, Goal) = (false, x);
    }

    [Lasting(WHY)] static readonly Hand[] hands = [new(), new()];

    /// <summary>Index of the view that is dragged, and of the one that was steered last.</summary>
    [Lasting(WHY)] static int dragView, handView;
    [Lasting(WHY)] static bool dragging;

    /// <summary>
    /// X on the screen at which a drag began and at which it was last, and its greatest distance from its start.
    /// </summary>
    [Lasting(WHY)] static float pressX, dragLast, dragMoved;

    /// <summary>Pixels of the world for each pixel of the screen, under the pointer.</summary>
    [Lasting(WHY)] static float upp = 0.5f;

    // Requests by buttons and rows, which the next frame carries out. NaN means none.
    [Lasting(WHY)] static float gotoX = float.NaN, teleportToX = float.NaN;
    [Lasting(WHY)] static bool homeRequest, teleportRequest;

    static float UppOf(World w, int view) =>
        w.ViewCamera(view).Alive() is { } eye ? 2 * eye.HalfHeight / Math.Max(Display.Height, 1) : upp;

    static int HandView(World w) => float.IsNaN(w.InspectViewX(handView)) ? 0 : handView;

    static void Steer(Camera cam, World w, Mouse mouse, bool overUi, int under)
    {
        float dt = Math.Min(Time.RealDelta, LONGEST), x = mouse.Position.X;
        if (mouse.Left.Down && !overUi) Grab(w, x, under);
        if (dragging && mouse.Left.Held) Drag(w, x, dt);
        Serve(cam, w);
        if (!overUi && Math.Abs(mouse.Wheel.Y) > 0.01f)
        {
            handView = under;
            var hand = Take(w, under);
            hand.GlideTo(hand.Goal - Math.Sign(mouse.Wheel.Y) * Cfg.wheelStep * UppOf(w, under) * Display.Width);
        }
        for (int i = 0; i < hands.Length; i++)
        {
            if (!Halt.WorldPaused && Walks(i)) Release(w, i);
            Drive(w, i, dt);
        }
    }

    static void Grab(World w, float x, int under)
    {
        dragView = handView = under;
        var hand = Take(w, under);
        hand.GlideTo(hand.Now);
        hand.ThrowV = 0;
        (dragging, dragMoved, dragLast, pressX) = (true, 0, x, x);
    }

    /// <summary>Moves the world with the pointer, unless the press may still be a click.</summary>
    static void Drag(World w, float x, float dt)
    {
        float pixel = UppOf(w, dragView), delta = (dragLast - x) * pixel;
        dragLast = x;
        dragMoved = Math.Max(dragMoved, Math.Abs(x - pressX));
        if (dragMoved < CLICK_SLOP) return;
        var hand = hands[dragView];
        hand.Goal = hand.Now += delta;
        float most = pixel * Cfg.throwMax * Display.Width, v = dt > 0 ? Math.Clamp(delta / dt, -most, most) : 0;
        hand.ThrowV += (v - hand.ThrowV) * 0.5f;
    }

    static void EndDrag(Component hit)
    {
        dragging = false;
        var hand = hands[dragView];
        bool click = dragMoved < CLICK_SLOP;
        hand.Throwing = !click && Math.Abs(hand.ThrowV) > LEAST_THROW;
        if (click) Look(hit);
    }

    /// <summary>Carries out the requests of the buttons and of the list of places.</summary>
    static void Serve(Camera cam, World w)
    {
        if (teleportRequest) BringHero(w, cam.Object.Position.X);
        if (!float.IsNaN(teleportToX)) BringHero(w, teleportToX);
        if (!float.IsNaN(gotoX)) Take(w, HandView(w)).GlideTo(gotoX);
        if (homeRequest && w.Hq.Lives()) Take(w, HandView(w)).GlideTo(w.Hq.X);
        (teleportRequest, homeRequest, teleportToX, gotoX) = (false, false, float.NaN, float.NaN);
    }

    /// <summary>Moves the hero; not where a tape or another player's machine wouldn't hear of it.</summary>
    static void BringHero(World w, float x)
    {
        if (w.hero.Lives() && !GameInput.Feeding) (w.hero.X, w.hero.Vx) = (x, 0);
    }

    static Hand Take(World w, int view)
    {
        var hand = hands[view];
        float x = w.InspectViewX(view);
        if (hand.Steering || float.IsNaN(x)) return hand;
        (hand.Steering, hand.ThrowV) = (true, 0);
        hand.Now = hand.Goal = hand.LastSet = x;
        return hand;
    }

    static void Drive(World w, int view, float dt)
    {
        var hand = hands[view];
        if (!hand.Steering) return;
        float x = w.InspectViewX(view);
        if (float.IsNaN(x))
        {
            hand.Stop();
            return;
        }
        if (Math.Abs(x - hand.LastSet) > TAKEN_AWAY)
        {
            hand.Now = hand.Goal = x;
            (hand.Throwing, hand.ThrowV) = (false, 0);
        }
        else if (hand.Throwing)
        {
            hand.Goal = hand.Now += hand.ThrowV * dt;
            hand.ThrowV *= Maths.Exp(-4 * dt / Math.Max(Cfg.throwDecay, 0.05f));
            hand.Throwing = Math.Abs(hand.ThrowV) >= THROW_ENDS;
        }
        else if (!dragging || view != dragView)
            hand.Now = Maths.Lerp(hand.Now, hand.Goal, Ease.Approach(dt / Math.Max(Cfg.wheelTime, 0.01f)));
        float edge = World.SpanHalf + BEYOND;
        hand.Now = Math.Clamp(hand.Now, -edge, edge);
        hand.Goal = Math.Clamp(hand.Goal, -edge, edge);
        w.InspectView(view, hand.Now, snap: true);
        hand.LastSet = hand.Now;
    }

    static void Release(World w, int view)
    {
        hands[view].Stop();
        if (dragView == view) dragging = false;
        w.InspectView(view, null, snap: false);
    }

    static void LetGoOfViews()
    {
        handView = 0;
        for (int i = 0; i < hands.Length; i++)
        {
            hands[i].Stop();
            if (World.I.Lives()) World.I.InspectView(i, null, snap: false);
        }
    }

    /// <summary>Whether a seat's player walks. He then wants to see where.</summary>
    static bool Walks(int view)
    {
        var seat = view == 0 ? GameInput.First : GameInput.Second;
        return seat.On && (seat.Held(GameInput.Command.Left) || seat.Held(GameInput.Command.Right));
    }
}
