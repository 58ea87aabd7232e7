using System.Diagnostics;
using InputTick = Tarnwel.GameInput.InputTick;

namespace Tarnwel;

// Playing in step: a world goes on by a tick when both sides' input for it is there. This runs at the end of a frame, so it
// prepares the coming one.
public static partial class Lockstep
{
    /// <summary>Ticks from a press to its effect, in which the press can reach the other side.</summary>
    public const int DELAY = 4;

    /// <summary>Milliseconds for which a frame waits for late input, and how many of them without sleeping.</summary>
    const int SPIN_MS = 25, EAGER_MS = 1;

    /// <summary>Seconds from one status line in the log to the next.</summary>
    const double REPORT_EVERY = 5;

    /// <summary>The input of this machine's devices, whichever player it belongs to.</summary>
    [Lasting(Because.LINK)] static GameInput.Controls sampler;

    /// <summary>Presses from frames that played no tick. They go with the next tick.</summary>
    [Lasting(Because.LINK)] static InputTick carry;

    /// <summary>Frames in which the world stood still because the other side's input was missing.</summary>
    [Lasting(Because.LINK)] static int stalls;

    public static int Stalls => stalls;

    /// <summary>The devices of this machine's player. His seat only knows the input that both sides have.</summary>
    public static GameInput.Controls OwnDevices => sampler;

    /// <summary>Swallows a command of this machine's player until he releases it: neither side is given it.</summary>
    public static void EatOwn(GameInput.Command c) => sampler?.Eat(c);

    /// <summary>Begins to play in step. Nobody's devices reach the first ticks, so both sides take them as empty.</summary>
    static void Start()
    {
        peerAck = recvContig = newest = DELAY;
        for (int tick = 1; tick <= DELAY; tick++)
            for (int seat = 0; seat < Seat.MAX; seat++) Put(seat, tick, default);
        CountReceived();
        ForgetReport();
        Enter(Phase.Running);
        if (NetSign.Waiting || joinPending) NetSign.Joined();
        (joinPending, knockSince, lastInputs) = (false, -1, null);
        Log.Info("Сеть: связь есть — шаг в ногу пошёл");
    }

    /// <summary>Plays the next tick if the other side's input for it has come, and else waits for another frame.</summary>
    static void Step()
    {
        int tick = Dice.Tick + 1;
        if (Due(ref reportT, REPORT_EVERY)) Report(tick);
        if (World.I.Alive() is { Opened: true, loadScreen: { Booting: true } cover })
        {
            AwaitView(cover);
            return;
        }
        AwaitInput(tick);
        if (!Running) return;
        if (Holds(RemoteSeat, tick)) Play(tick);
        else Stall();
    }

    /// <summary>Waits for the other side's input for a tick, but no longer than a frame may take.</summary>
    static void AwaitInput(int tick)
    {
        long from = Time.Ticks;
        while (Running && !Holds(RemoteSeat, tick))
        {
            double waited = Stopwatch.GetElapsedTime(from).TotalMilliseconds;
            if (waited >= SPIN_MS) return;
            if (waited < EAGER_MS) Thread.Yield();
            else Thread.Sleep(1);
            Poll();
        }
    }

    /// <summary>Lets the coming frame play a tick, for which the input of both sides is there.</summary>
    static void Play(int tick)
    {
        Freeze(false);
        LatePresses.Gathering = false;
        movedAt = Now;
        if (Host && ResendDue(tick - 1))
        {
            BeginSending();
            return;
        }
        if (Host) RunTestKeys(tick);
        CheckWorld(tick - 1);
        ApplySetting(TickOf(seat: 0, tick).Setting, tick);
        Feed(TickOf(seat: 0, tick), TickOf(seat: 1, tick));
        if (newest < tick + DELAY) PutOwn(tick + DELAY, sampler.Sample());
        else Carry(sampler.Sample());
        SendInputs();
    }

    /// <summary>
    /// Holds the world still for a frame in which the loading screen still covers it here: creatures may stand beside this machine's
    /// player. The other side waits for his input.
    /// </summary>
    static void AwaitView(LoadScreen cover)
    {
        // What he presses now is meant for nothing that he sees.
        sampler.Sample();
        SendInputs();
        Freeze(true);
        cover.Refresh();
        CheckLost();
    }

    /// <summary>Holds the world still for a frame, because input of the other side is missing.</summary>
    static void Stall()
    {
        Carry(sampler.Sample());
        SendInputs();
        Freeze(true);
        // The sampler has this machine's commands, but no menu has seen them.
        LatePresses.Gathering = true;
        stalls++;
        CheckLost();
    }

    /// <summary>Keeps this machine's input for a later tick, along with presses and wishes that no tick has taken yet.</summary>
    static void PutOwn(int tick, InputTick input)
    {
        input.Pressed |= carry.Pressed;
        input.Firm |= carry.Firm;
        input.Wish = ScreenWishes.Take(LocalSeat);
        input.Setting = TakeSetting();
        (carry, newest) = (default, tick);
        Put(LocalSeat, tick, input);
    }

    /// <summary>Keeps the presses of a frame that has no tick of its own.</summary>
    static void Carry(InputTick input)
    {
        carry.Pressed |= input.Pressed;
        carry.Firm |= input.Firm;
    }

    /// <summary>Gives the world both players' input for the coming tick, in place of the devices.</summary>
    static void Feed(InputTick first, InputTick second)
    {
        GameInput.First.Feed(first);
        GameInput.Second.Feed(second);
        GameInput.Feeding = true;
        GameInput.FeedPause(first, second);
        Halt.Apply();
    }

    /// <summary>Lets the world see no input from either player while it waits.</summary>
    static void FeedEmpty()
    {
        GameInput.FeedPauseReset();
        Feed(default, default);
    }

    /// <summary>Lets the game read the devices again.</summary>
    static void UnFeed()
    {
        GameInput.First.Fed = GameInput.Second.Fed = null;
        GameInput.Feeding = false;
        GameInput.FeedPauseReset();
    }

    static void Report(int tick) => Log.Info(
        $"Сеть: такт {tick}, у нас чужие по {recvContig}, у собеседника наши по {peerAck}, наш последний {newest}, " +
        $"стоит {isFrozen}, простоев {stalls}, кадр {Time.Frame}, часы жребия {DiceClock.Runs}, подъём {BootLoop.Running}, " +
        $"узлов скриптов {CountScripted(FrameLoop.Current)}");
}
