namespace Tarnwel;

// Moves a view along the world: by dragging and throwing it, and by the wheel.
public static partial class Inspector
{
    /// <summary>A view that is more than this many pixels from where the hand left it was moved by something else.</summary>
    const float TAKEN_AWAY = 2;

    /// <summary>Pixels beyond the world's ends to which a view may go.</summary>
    const float BEYOND = 200;

    /// <summary>Holds one seat's view.</summary>
    sealed class Hand
    {
        public readonly HandCam View = new();

        /// <summary>X at which the view was put last.</summary>
        public float LastSet;

        /// <summary>Whether the view is held here; otherwise it follows its player, or stays where Look has sent it.</summary>
        public bool Steering;

        public void Stop()
        {
            Steering = false;
            View.Reset(View.X);
        }
    }

    [Lasting(WHY)] static readonly Hand[] hands = [new(), new()];

    /// <summary>Index of the view that is dragged, and of the one that was steered last.</summary>
    [Lasting(WHY)] static int dragView, handView;

    /// <summary>Pixels of the world for each pixel of the screen, under the pointer.</summary>
    [Lasting(WHY)] static float upp = 0.5f;

    // Requests by buttons and rows, which the next frame carries out: to move a view or the hero to an x, and to move the view
    // home, or the hero to the first view. NaN means none.
    [Lasting(WHY)] static float gotoX = float.NaN, teleportToX = float.NaN;
    [Lasting(WHY)] static bool homeRequest, teleportRequest;

    /// <summary>Whether the mouse is dragging a view.</summary>
    static bool Pressed => hands[dragView].View.Held;

    static float UppOf(World w, int view) => w.ViewCamera(view).Alive() is { } eye ? HandCam.PixelOf(eye) : upp;

    /// <summary>Returns the view that the buttons move: the one that was steered last or, if that has closed, the first.</summary>
    static int HandView(World w) => float.IsNaN(w.InspectViewX(handView)) ? 0 : handView;

    /// <param name="under">Index of the view under the pointer.</param>
    static void Steer(Camera cam, World w, Mouse mouse, bool overUi, int under)
    {
        float dt = Math.Min(Time.RealDelta, HandCam.LONGEST_FRAME), x = mouse.Position.X;
        if (mouse.Left.Down && !overUi)
        {
            dragView = handView = under;
            Take(w, under).Press(x);
        }
        if (mouse.Left.Held) hands[dragView].View.Drag(x, UppOf(w, dragView), dt);
        Serve(cam, w);
        if (!overUi && mouse.Wheel.Y != 0)
        {
            handView = under;
            Take(w, under).Scroll(mouse.Wheel.Y, UppOf(w, under));
        }
        for (int i = 0; i < hands.Length; i++)
        {
            if (!Halt.WorldPaused && Walks(i)) Release(w, i);
            Drive(w, i, dt);
        }
    }

    /// <summary>Carries out the requests of the buttons and of the list of places.</summary>
    static void Serve(Camera cam, World w)
    {
        if (teleportRequest) teleportToX = cam.Object.Position.X;
        if (!float.IsNaN(teleportToX) && SteadyFirstView(w))
        {
            BringHero(w, teleportToX);
            teleportToX = float.NaN;
        }
        if (!float.IsNaN(gotoX)) Take(w, HandView(w)).GlideTo(gotoX);
        if (homeRequest && w.Hq.Lives()) Take(w, HandView(w)).GlideTo(w.Hq.X);
        (teleportRequest, homeRequest, gotoX) = (false, false, float.NaN);
    }

    /// <summary>
    /// Makes sure that the first view doesn't leap away when the hero is moved; returns false if that takes until the next frame.
    /// A view that Look has sent somewhere keeps its distance from him: it is taken, and held from the next frame on.
    /// </summary>
    static bool SteadyFirstView(World w)
    {
        if (!w.InspectAt.HasValue || w.InspectSnap) return true;
        Take(w, view: 0);
        return false;
    }

    /// <summary>
    /// Moves the first player, but not out of a scene, which would go on without him and hold him for minutes, nor in a replay
    /// or a network game: the other computer wouldn't hear of it.
    /// </summary>
    static void BringHero(World w, float x)
    {
        if (w.Player.Alive() is not { InCutscene: false } player || GameInput.Feeding) return;
        CheatDeck.FreeHero();
        (player.X, player.Vx) = (x, 0);
    }

    /// <summary>Takes a view from its player, unless it is held already.</summary>
    static HandCam Take(World w, int view)
    {
        var hand = hands[view];
        float x = w.InspectViewX(view);
        if (hand.Steering || float.IsNaN(x)) return hand.View;
        hand.Steering = true;
        hand.View.Reset(x);
        hand.LastSet = x;
        return hand.View;
    }

    /// <summary>Lets a view that is held glide on, also from where something else has put it.</summary>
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
        if (Math.Abs(x - hand.LastSet) > TAKEN_AWAY) hand.View.Nudge(x - hand.View.X);
        hand.View.Glide(dt);
        hand.View.Keep(World.SpanHalf + BEYOND);
        w.InspectView(view, hand.View.X, snap: true);
        hand.LastSet = hand.View.X;
    }

    /// <summary>Gives a view back to its player. On the raid range, where nobody walks, it stays where it is.</summary>
    static void Release(World w, int view)
    {
        hands[view].Stop();
        if (w.Lives() && !RaidRange.On) w.InspectView(view, at: null, snap: false);
    }

    static void LetGoOfViews()
    {
        handView = 0;
        for (int i = 0; i < hands.Length; i++) Release(World.I, i);
    }

    /// <summary>Whether a seat's player walks. He then wants to see where.</summary>
    static bool Walks(int view)
    {
        var seat = view == 0 ? GameInput.First : GameInput.Second;
        return seat.On && (seat.Held(GameInput.Command.Left) || seat.Held(GameInput.Command.Right));
    }
}
