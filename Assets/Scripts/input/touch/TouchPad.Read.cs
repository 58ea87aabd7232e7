namespace Tarnwel;

// Reads what each finger means in this frame.
public static partial class TouchPad
{
    /// <summary>Maximum number of fingers.</summary>
    const int MAX = 10;

    /// <summary>Shares of the screen's height that a finger travels for a swipe, and for a turn of a carousel.</summary>
    const float SWIPE_RISE = 0.07f, CAROUSEL_SWIPE = 0.03f;

    /// <summary>Seconds after it came down from which on a finger can't swipe any more.</summary>
    const float SWIPE_TIME = 0.45f;

    struct Finger
    {
        /// <summary>The touchscreen's number for the finger; 0 in an empty slot.</summary>
        public int id;

        /// <summary>Place where the finger came down, and how far it has moved since.</summary>
        public Vector2 from, shift;

        /// <summary>Real time in seconds at which the finger came down.</summary>
        public double fromAt;

        /// <summary>Whether the finger has swiped, or came down on the pause corner. It then does nothing more.</summary>
        public bool swiped, corner;

        /// <summary>
        /// joy: whether the finger is the stick. alive: whether it can be the stick in this frame, or give Action beside it;
        /// always false while the screen has zones instead of a stick.
        /// </summary>
        public bool alive, joy;

        /// <summary>Direction in which the finger has turned a carousel: −1 left, 1 right, 0 if it hasn't.</summary>
        public int turned;

        public readonly double Age => Time.RealNow - fromAt;
    }

    [Lasting(Because.INPUT)] static readonly Finger[] fingers = new Finger[MAX];

    /// <summary>
    /// Whether a window, the loading screen or the factory's screen takes the fingers from the game. A flight doesn't: they also
    /// steer the player who walks in orbit.
    /// </summary>
    static bool Blocked =>
        ReleaseMenu.IsOpen || Halt.KeysShut || World.I.Alive() is { InScreen: true } w && w.ScreenSeat == World.OwnSeat;

    /// <summary>Value of Blocked in the last frame.</summary>
    [Lasting(Because.INPUT)] static bool blockedWas;

    /// <summary>
    /// Whether fingers turn a carousel instead of walking. In this frame <see cref="Carousel"/> may be called only after the
    /// fingers are read, so a call in the last frame counts too.
    /// </summary>
    static bool Choosing => carouselFrame >= frame - 1;

    static void Read()
    {
        if (frame == Time.Frame) return;
        frame = Time.Frame;
        (leftWas, rightWas, actionWas) = (left, right, action);
        left = right = action = boost = up = down = pause = tap = joyOn = joyAct = joyBoost = false;
        turns = joyDir = 0;
        Array.Clear(lit);
        if (Touchscreen.Current is not { } screen) return;

        bool blocked = Blocked;
        var used = fingers.AsSpan(0, Math.Min(screen.Touches.Count, MAX));
        for (int i = 0; i < used.Length; i++) Follow(ref used[i], screen.Touches[i], blocked);
        if (Joystick) Stick(used);

        // The finger that closed a window still lies there. What is behind the window counts as held, but not as newly pressed.
        if (blockedWas && !blocked) (leftWas, rightWas, actionWas) = (left, right, action);
        blockedWas = blocked;
    }

    static void Follow(ref Finger finger, Touch touch, bool blocked)
    {
        finger.alive = false;
        // A quick finger may have gone most of its way since the last frame when it is lifted.
        bool lifted = touch.Up && touch.Finger == finger.id;
        if (!touch.Held && !lifted)
        {
            finger.id = 0;
            return;
        }
        var at = touch.Position;
        if (finger.id != touch.Finger || touch.Down)
        {
            finger = new() { id = touch.Finger, from = at, fromAt = Time.RealNow, corner = InCorner(at) };
            pause |= finger.corner && !blocked;
            tap |= !finger.corner && !blocked;
        }
        if (blocked || finger.swiped || finger.corner) return;

        finger.shift = at - finger.from;
        if (Swipes(finger)) Swipe(ref finger);
        else if (Choosing) Turn(ref finger);
        else if (Joystick) finger.alive = touch.Held;
        else if (touch.Held) PressZone(at.X);
    }

    /// <summary>Whether a point lies in the square that opens the pause menu.</summary>
    public static bool InCorner(Vector2 at) =>
        PauseSide > 0 && at.X >= Display.Width - PauseSide && at.Y >= Display.Height - PauseSide;

    static bool Swipes(in Finger finger) =>
        finger.Age < SWIPE_TIME && Math.Abs(finger.shift.Y) > Math.Max(SWIPE_RISE * Display.Height, Math.Abs(finger.shift.X));

    static void Swipe(ref Finger finger)
    {
        finger.swiped = true;
        if (finger.shift.Y > 0) up = true;
        else down = true;

        // Also ends an Action that another finger still holds.
        if (actionWas) GameInput.EatOwn(GameInput.Command.Action);
    }

    /// <summary>
    /// Lets a finger choose: pulled sideways it turns the carousel once, and while it lies still it gives Action.
    /// </summary>
    static void Turn(ref Finger finger)
    {
        if (finger.turned != 0) return;
        float least = CAROUSEL_SWIPE * Display.Height;
        if (Math.Abs(finger.shift.X) > least) turns += finger.turned = Maths.Side(finger.shift.X);
        else action |= (actionWas || finger.Age > JOY_STILL) && Math.Abs(finger.shift.Y) <= least;
    }

    static void PressZone(float x)
    {
        float side = Zone * Display.Width;
        if (x < side) left = lit[LEFT_ZONE] = true;
        else if (x > Display.Width - side) right = lit[RIGHT_ZONE] = true;
        else action = lit[MIDDLE_ZONE] = true;
    }
}
