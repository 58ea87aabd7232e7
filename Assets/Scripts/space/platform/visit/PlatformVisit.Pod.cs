using static Tarnwel.GameInput;

namespace Tarnwel;

// The astronaut boards the pod (the shuttle), which goes down its shaft. If two players sit in it, either may press for both.
public sealed partial class PlatformVisit
{
    /// <summary>Whether this visit has stopped time on the ground.</summary>
    bool holding;

    /// <summary>
    /// Whether the visitor sits in the pod at the top of its shaft, where he may get out, or rises back there in it. When two go
    /// down, only the leading player's state goes on: for the second one this stays true, even while the pod falls.
    /// </summary>
    public bool InPod => state == State.Pod;

    /// <summary>
    /// Whether the visitor is on his way into the pod, or in it, and it hasn't dropped yet. For the second of two this stays
    /// true, like InPod.
    /// </summary>
    public bool InShuttle => state is >= State.PodIn and <= State.Prep and not State.PodOut;

    /// <summary>Whether the pod has dropped. Only the leading player's visit tells.</summary>
    public bool ShuttleGone => state == State.Dropped;

    bool AtPodDoor => bay.Near(x) && bay.AtTop;

    /// <summary>Whether the pod's door must be open for this visitor: he stands at it, or is getting in or out.</summary>
    bool WantsPodDoor => state is State.PodIn or State.PodOut || OnDeck && AtPodDoor;

    /// <summary>Whether nobody would be left behind on the deck.</summary>
    bool PodReady => Follower is null or { state: State.Pod or State.PodDown or State.Aboard };

    /// <summary>Like Take, but a press of the second player counts too if he sits in the pod.</summary>
    bool PodPressed(Command c) => Take(c) || Follower is { InPod: true } second && second.Take(c);
    bool PodHeld(Command c) => Ctl.Held(c) || Follower is { InShuttle: true } second && second.Ctl.Held(c);

    /// <summary>Returns whether a command was pressed. The press is then used up.</summary>
    bool Take(Command c)
    {
        if (!Ctl.Pressed(c)) return false;
        Ctl.Eat(c);
        return true;
    }

    /// <summary>Moves the pod's bay, and tells it what both visitors need.</summary>
    void TickBay(float dt)
    {
        var second = Follower is { Out: true } ? follower : null;
        bay.WantDoor = WantsPodDoor || second is { WantsPodDoor: true };
        bay.WantWait = second != null && InPod != second.InPod;
        HoloTick(dt);
        bay.Tick(dt);
    }

    void BoardPod(float dt)
    {
        if (bay.DoorOpen && WalkTo(dt, bay.PodX, platform.DeckY))
            Go(State.Pod, "космонавт в челноке (↓ — в шахту, ↑ — выйти)");
    }

    /// <summary>Obeys a visitor who sits in the pod at the top: he may go down, ask the other player in, or get out.</summary>
    void RidePod()
    {
        // Without this, a finger that begins a swipe would press Action at once, and the astronaut would get out.
        if (seat == World.OwnSeat) TouchPad.Carousel();
        if (!bay.AtTop) return;
        bool together = Follows ? lead.InPod : PodReady;
        if (bay.DoorShut && together && !Follows && PodPressed(Command.Down))
        {
            bay.Low = 1;
            Go(State.PodDown, "челнок опускается на стартовую позицию");
        }
        else if (bay.DoorShut && !together && Take(Command.Down)) bay.AskWait();
        else if (WantsOut(Ctl.Pressed(Command.Up) || Ctl.Pressed(Command.Action))) Go(State.PodOut);
    }

    /// <summary>Lets the astronaut out once he has stood up and the door is open.</summary>
    void LeavePod()
    {
        if (bay.DoorOpen && podSit <= 0) Go(State.Free, "космонавт вышел из челнока");
    }

    /// <summary>Calls the pod back up from its starting position, and lets time on the ground go on.</summary>
    void RaisePod()
    {
        (bay.WantGate, bay.Low) = (false, 0);
        Hold(on: false);
        Go(State.Pod, "передумал — челнок поднимается");
    }

    /// <summary>
    /// Brings a pod for the other player if the visitor's stay ends while he is down in the shaft or falls from it: the empty one
    /// comes up again, or a new one is printed.
    /// </summary>
    void LeavePodForGood()
    {
        if (Other == null || bay.PodGone) return;
        if (ShuttleGone) bay.HidePod();
        else if (Lowered) (bay.WantGate, bay.Low) = (false, 0);
    }

    /// <summary>Stops time on the ground, or lets it go on.</summary>
    public void Hold(bool on)
    {
        if (holding == on) return;
        holding = on;
        World.I.Alive()?.HoldTime(on);
        Log.Info(on ? "Платформа: челнок на предстартовой — время стоит" : "Платформа: время пошло");
    }
}
