namespace Tarnwel;

// The door slides open, and the astronauts walk out. A walker waits for each, in the hangar or in front of the base's gate.
public sealed partial class ShuttleDrop
{
    /// <summary>Somebody on board.</summary>
    sealed class Rider
    {
        /// <summary>The astronaut's picture on the way out.</summary>
        public SpriteRenderer Picture;
        public Sprite[] Walk;

        /// <summary>Pixels that the astronaut walks out of the pod.</summary>
        public float Way = WALK_OUT;

        /// <summary>Whether the astronaut has left the pod.</summary>
        public bool Out;

        /// <summary>Seconds since the astronaut's walker began to appear; −1 while it doesn't.</summary>
        public float WalkerT = -1;

        /// <summary>Whether that walker has tapped its feet, which it does once.</summary>
        public bool WalkerStepped;
    }

    /// <summary>Seconds from the crash until the door opens.</summary>
    const float EXIT_AT = 1.4f;

    /// <summary>Seconds in which the door opens.</summary>
    const float DOOR_TIME = 0.8f;

    /// <summary>Seconds by which the second player comes out later.</summary>
    const float SECOND_LAG = 0.7f;

    /// <summary>
    /// Pixels that an astronaut walks out of the pod, and by which the second one stops earlier, so as not to stand in the first.
    /// </summary>
    const float WALK_OUT = 26, SECOND_BEHIND = 11;

    /// <summary>Pixels per second of the walk out of the pod.</summary>
    const float WALK_SPEED = 20;

    /// <summary>Frames of that walk's animation per pixel.</summary>
    const float WALK_FRAMES = 0.8f;

    /// <summary>Seconds in which an astronaut comes out of the dark.</summary>
    const float ASTRO_FADE = 0.5f;

    /// <summary>Brightness of an astronaut who is still in the dark.</summary>
    const float ASTRO_DARK = 0.12f;

    /// <summary>Pixels from the pod to the first walker where there is no base.</summary>
    const float LONE_WALKER = 146;

    /// <summary>Seconds in which a walker appears, and that the gate stays open for it.</summary>
    const float WALKER_FADE = 0.9f, GATE_HOLD = 2.4f;

    /// <summary>
    /// firstRider: the pod's own player, which is the second one if each has a pod. secondRider: the second player who shares the
    /// first one's pod; unused if there is none.
    /// </summary>
    readonly Rider firstRider = new(), secondRider = new() { Way = WALK_OUT - SECOND_BEHIND };

    /// <summary>Side to which the astronauts walk out: −1 or 1.</summary>
    int exitDir = 1;

    /// <summary>The hangar in which the walkers wait; null if they wait outside.</summary>
    SecretHangar hangar;

    int TowardBase => w.Hq.Lives() && w.Hq.X < x ? -1 : 1;

    protected override void OnLate()
    {
        Appear(firstRider, seat);
        Appear(secondRider, who: 1);
        if (stage == Stage.Done && firstRider.WalkerT < 0 && secondRider.WalkerT < 0) EndArrival();
    }

    /// <summary>Moves those still inside along with the pod; after the crash, keeps the second one's view close.</summary>
    void KeepRiders()
    {
        if (Inside(firstRider)) Pilot?.Place(x, TowardBase);
        if (!HasSecond) return;
        if (Inside(secondRider)) Astronaut.Second.Alive()?.Place(x, TowardBase);
        if (stage != Stage.Fall) LookClosely(who: 1);

        static bool Inside(Rider rider) => !rider.Out && rider.Picture is not { Enabled: true };
    }

    /// <summary>Opens the door, and the hangar or the base's gate for the walkers.</summary>
    void StartExit()
    {
        Dress(firstRider, seat, "shuttle_astro");
        if (second) Dress(secondRider, who: 1, "shuttle_astro 2");
        exitDir = TowardBase;
        if (w.Hq.Lives() && w.Hq.Hangar.Alive() is { OpenNow: true } open && Walker != null)
        {
            hangar = open;
            hangar.Welcome(seat);
            if (second) hangar.Welcome(seat: 1);
        }
        else OpenGate(open: true);
        Go(Stage.Crawl);
        Log.Info("Челнок: створки расходятся, космонавт выходит");
    }

    /// <summary>Gives an astronaut a picture for the way out, with the player's colour of helmet.</summary>
    void Dress(Rider rider, int who, string name)
    {
        rider.Walk = GlassPaint.Helmet("astro_walk", Seat.All[who].Glass);
        rider.Picture = Object.AddSprite(name, World.LitMaterial, Astronaut.FRONT_ORDER, shown: false);
    }

    /// <summary>Keeps the base's gate open for the walkers, or lets it close.</summary>
    void OpenGate(bool open)
    {
        if (w.Lives()) w.Hq.Alive()?.Receive(this, open);
    }

    void Exit()
    {
        if (doorF.Length > 0) door.Sprite = doorF[Maths.RoundInt(Maths.Clamp01(stageT / DOOR_TIME) * (doorF.Length - 1))];
        float walkerX = SlotOf(seat) ?? (w.Hq.Lives() ? w.Hq.X : x + exitDir * LONE_WALKER);
        if (WalkOut(firstRider, seat, stageT - DOOR_TIME))
            SendTo(hangar.Lives() ? walkerX : w.BesidePartner(walkerX, seat, exitDir), firstRider, seat);
        if (second && WalkOut(secondRider, who: 1, stageT - DOOR_TIME - SECOND_LAG))
            SendTo(SlotOf(who: 1) ?? walkerX + exitDir * World.SECOND_WALKER, secondRider, who: 1);
        if (!firstRider.Out || HasSecond) return;

        Go(Stage.Done);
        Log.Info("Челнок: космонавт на ногах, шагоход ждёт " + (hangar == null ? "у базы" : "в ангаре"));
    }

    /// <summary>Returns the place of a player's walker in the hangar; null if it waits outside.</summary>
    float? SlotOf(int who) => hangar.Lives() && WalkerOf(who) is { } walker ? hangar.SlotX(walker.Kind) : null;

    /// <summary>Moves an astronaut on his way out; returns true in the frame in which he has made it.</summary>
    bool WalkOut(Rider rider, int who, float seconds)
    {
        if (rider.Out || seconds < 0 || rider.Picture is not { } picture) return false;
        float way = Math.Min(WALK_SPEED * seconds, rider.Way), at = x + way * exitDir;
        float seen = Ease.Smooth(seconds / ASTRO_FADE), bright = Maths.Lerp(ASTRO_DARK, 1, seen);
        if (rider.Walk is { Length: > 0 } walk) picture.Sprite = walk[(int)(WALK_FRAMES * way) % walk.Length];
        (picture.Color, picture.FlipX) = (new(bright, bright, bright, seen), exitDir < 0);
        picture.Object.Position = new(Maths.Round(at), Astronaut.SnowHeight(at));
        Astronaut.Of(who).Alive()?.Place(at, exitDir);
        rider.Out = way >= rider.Way;
        picture.Enabled = !rider.Out;
        return rider.Out;
    }

    /// <summary>Hands an astronaut over to his player, and puts his walker at walkerX.</summary>
    void SendTo(float walkerX, Rider rider, int who)
    {
        float astroX = x + rider.Way * exitDir;
        if (WalkerOf(who) != null)
        {
            AstroEscape.ResumeAt(w, walkerX, Face(walkerX, astroX), astroX, who, hangar: hangar != null);
            // His walk to the walker begins only in the next frame, but he must be seen in this one.
            if (Astronaut.Of(who) is { } pilot)
            {
                pilot.Free(astroX, exitDir);
                pilot.Land();
            }
        }
        if (hangar == null)
        {
            rider.WalkerT = 0;
            Astronaut.Of(who).Alive()?.DrawInFront();
        }
        Respawn.Landed(who);
    }

    /// <summary>Returns the direction in which a waiting walker looks.</summary>
    int Face(float walkerX, float astroX) => hangar != null ? SecretHangar.FaceAt(walkerX) : Maths.Side(astroX - walkerX);

    /// <summary>Lets a walker come out of the dark of the gate.</summary>
    static void Appear(Rider rider, int who)
    {
        if (rider.WalkerT < 0) return;
        rider.WalkerT += Time.Delta;
        if (ParkedWalker.Of(who).Alive() is { } parked)
        {
            if (!rider.WalkerStepped) parked.StepInPlace();
            rider.WalkerStepped = true;
            parked.Tint(Color.White.WithAlpha(Ease.Smooth(rider.WalkerT / WALKER_FADE)));
        }
        if (rider.WalkerT >= GATE_HOLD) rider.WalkerT = -1;
    }
}
