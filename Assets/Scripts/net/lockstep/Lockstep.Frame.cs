namespace Tarnwel;

// The network's own step at the end of every frame, and the frames without scripts in which the world waits.
public static partial class Lockstep
{
    /// <summary>Marks the network's step in the frame.</summary>
    public abstract class Node;

    /// <summary>Seconds between two greetings of a guest, and between two calls of a world that is ready.</summary>
    const double HELLO_EVERY = 0.25, READY_EVERY = 0.1;

    /// <summary>Seconds between two measurements of the latency.</summary>
    const double PING_EVERY = 0.5;

    /// <summary>Seconds for which a guest tries to enter the lobby that his host has opened with the game store.</summary>
    const float KNOCK_WAIT = 30;

    /// <summary>
    /// Milliseconds that a waiting frame sleeps in a run without a window. Nothing else slows such frames down, and each of them
    /// sends messages.
    /// </summary>
    const int BATCH_REST_MS = 5;

    /// <summary>
    /// The steps of a frame. original: without a network. full: with the network's step. frozen: like full, without scripts.
    /// </summary>
    [Lasting(Because.LINK)] static LoopPhase[] original, full, frozen;

    /// <summary>isFrozen: the world stands still. peerReady: the other side's world is built.</summary>
    [Lasting(Because.LINK)] static bool isFrozen, peerReady;

    /// <summary>
    /// Times at which the next message is due. helloT: a greeting, later the call that this world is ready. pingT: a measurement of
    /// the latency. reportT: a status line in the log.
    /// </summary>
    [Lasting(Because.LINK)] static double helloT, pingT, reportT;

    /// <summary>
    /// Adds the network's step to the frame. The world stands still from now on, but not for a host who plays alone until a guest
    /// comes.
    /// </summary>
    static void AddNetStep()
    {
        var loop = isFrozen ? full : FrameLoop.Current;
        original ??= loop;
        (full, frozen) = (WithNode(loop, strip: false), WithNode(loop, strip: true));
        isFrozen = phase != Phase.Solo;
        FrameLoop.Install(isFrozen ? frozen : full);
        if (isFrozen) FeedEmpty();
    }

    /// <summary>Restores the frame as it was before AddNetStep.</summary>
    static void RemoveNetStep()
    {
        isFrozen = false;
        LatePresses.Forget();
        if (original != null) FrameLoop.Install(original);
    }

    /// <summary>Returns a copy of a frame's steps that ends with the network's step.</summary>
    /// <param name="strip">Leaves out the steps that run scripts, so that the world stands still.</param>
    static LoopPhase[] WithNode(LoopPhase[] loop, bool strip)
    {
        bool Stays(LoopStep step) => step.Kind != typeof(Node) && !(strip && BootLoop.Scripted(step.Kind));
        LoopPhase[] made = [.. loop.Select(part => part with { Steps = [.. part.Steps.Where(Stays)] })];
        made[^1] = made[^1] with { Steps = [.. made[^1].Steps, new(typeof(Node), Tick)] };
        return made;
    }

    static int CountScripted(LoopPhase[] loop)
    {
        int count = 0;
        foreach (var part in loop)
            foreach (var step in part.Steps)
                if (BootLoop.Scripted(step.Kind)) count++;
        return count;
    }

    /// <summary>Holds the world still in the coming frames, or lets it go on.</summary>
    static void Freeze(bool want)
    {
        if (isFrozen == want) return;
        isFrozen = want;
        FrameLoop.Install(want ? frozen : full);
        if (!want && CountScripted(full) == 0) Log.Error("Сеть: мир разморожен, а скриптов в кадре нет — кадр собран без них");
    }

    /// <summary>Whether messages are read now. They wait while the next world is built.</summary>
    static bool Listening => On && phase != Phase.Reloading;

    static void Tick()
    {
        LatePresses.RestorePresses();
        if (!Listening || BootLoop.Running) return;
        if (isFrozen)
        {
            NetSign.Refresh();
            Sfx.WorldWaits();
        }
        Watchdog.Mark("сеть: узел");
        Poll();
        Watchdog.Mark("сеть: после приёма");
        if (!Listening) return;
        if (giveUp)
        {
            GiveUp();
            return;
        }
        if (phase is (Phase.Ready or Phase.Running) && Due(ref pingT, PING_EVERY)) Ping();
        if (phase == Phase.Solo) AwaitGuest();
        else if (phase == Phase.Running) Step();
        else Meet();
    }

    /// <summary>Whether the time "at" has come. If so, moves it on to "every" seconds from now.</summary>
    static bool Due(ref double at, double every)
    {
        if (Now < at) return false;
        at = Now + every;
        return true;
    }

    static void AwaitGuest()
    {
        // Until a guest comes, the host's own devices steer his walker.
        GameInput.First.Fed = null;
        // A guest who came while the party couldn't be shared yet may have given up, and then the seat is free for another.
        if (link.HasPeer && Now - heardAt > Cfg.netLost) link.ForgetPeer();
        if (Refusing && Now >= refuseUntil) Off();
        else if (link is SteamLink { Refused: true, HasPeer: false })
        {
            Off();
            NetSign.Broken();
        }
        else if (!link.HasPeer && NetSign.WaitedFor > Cfg.inviteWait)
            NobodyCame("Сеть: друг так и не пришёл — приглашение снято");
    }

    static void NobodyCame(string line)
    {
        Log.Info(line);
        Off();
        NetSign.Gone();
        World.I.Alive()?.PauseIfAway();
    }

    /// <summary>Does everything between the first greeting and the first tick.</summary>
    static void Meet()
    {
        Freeze(true);
        if (GameInput.FullscreenPressed()) ScreenSetup.FlipWithoutScripts();
        // A guest who waits to be let in can't open a menu, and his host may keep him waiting for as long as he likes.
        if (phase == Phase.Knock && !Pair && (GameInput.MenuEscPressed() || GameInput.MenuStartPressed()))
        {
            Stop();
            return;
        }
        if (!link.HasPeer || Now - heardAt >= SILENT) ShowWait();
        if (phase == Phase.Sending) SendBlob();
        else if (phase == Phase.Ready) AwaitPeer();
        else if (link.HasPeer)
        {
            if (Due(ref helloT, HELLO_EVERY)) SendVersion(HELLO);
            AckBlob(done: false);
        }
        else
        {
            heardAt = movedAt = Now;
            if (knockSince >= 0 && Now - knockSince > KNOCK_WAIT)
                NobodyCame("Сеть: в лобби хозяина войти не вышло — играем одни");
        }
        if (On) CheckLost();
        if (App.Batch && !Running) Thread.Sleep(BATCH_REST_MS);
    }

    /// <summary>
    /// Shows the sign of waiting for the other side. Without it this machine's world, or its loading screen, would stand still and
    /// look as if it hung.
    /// </summary>
    static void ShowWait()
    {
        // After a flight its cover shows that the game goes on.
        bool landing = phase == Phase.Ready && flights > 0;
        if (Meeting && !landing && !NetSign.Waiting) NetSign.Wait();
    }

    static void AwaitPeer()
    {
        if (Due(ref helloT, READY_EVERY))
        {
            // The other side may lack the last inputs of the world that both leave, and so be still in it.
            if (lastInputs != null) link.Send(lastInputs, lastInputs.Length);
            SendReady();
        }
        if (peerReady) Start();
    }
}
