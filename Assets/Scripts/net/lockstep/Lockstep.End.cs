namespace Tarnwel;

// How a game over the network ends. The host plays on alone; a guest goes back to its own party.
public static partial class Lockstep
{
    /// <summary>Copies of a farewell that are sent, since some may get lost.</summary>
    const int BYE_COPIES = 3;

    /// <summary>Exit code of a run without a window that has lost its connection.</summary>
    const int LOST_CODE = 3;

    /// <summary>
    /// Factor on the seconds after which a silent side counts as lost, for one that still sends while the game is stuck.
    /// </summary>
    const float STUCK_TIMES = 3;

    /// <summary>Ends the game over the network from this side, and says goodbye to the other.</summary>
    /// <param name="partyToo">
    /// True if a host leaves his party as well. Nobody plays it on, so the guest's hero stays in it: taking him out could
    /// end the party.
    /// </param>
    public static void Stop(bool partyToo = false)
    {
        // Whoever goes on to another party follows the invitation that he has accepted from there.
        if (!partyToo) pendingLobby = 0;
        // An invitation over an open port outlives the party: a friend may still come into the host's next one.
        if (!On || partyToo && Waiting && !steam) return;
        Bye();
        if (Visiting) GuestHome();
        else if (partyToo)
        {
            if (Pair && World.I.Lives()) World.I.NetViewKept = true;
            Off();
        }
        else PlayAlone(cutOff: false);
    }

    /// <summary>Ends the game over the network, because no world could be built from the party.</summary>
    public static void WorldFailed()
    {
        if (On && Pair) Break("Сеть: общая запись не поднялась — связь прекращаем");
    }

    /// <summary>Ends the game over the network because of a fault, which the log and the sign then tell.</summary>
    static void Break(string why)
    {
        Log.Error(why);
        NetSign.Broken();
        Bye();
        if (Visiting) GuestHome();
        else PlayAlone(cutOff: true);
    }

    static void Bye()
    {
        if (link == null || phase == Phase.Solo) return;
        SayBye(epoch);
        // The guest may have the whole party already, and be on his way into its world.
        if (phase == Phase.Sending) SayBye(blobId);
    }

    static void SayBye(int id)
    {
        // Nothing follows the letter and the number, which take five bytes.
        BeginMessage(BYE, id);
        Send(length: 5, BYE_COPIES);
    }

    static void ReadBye()
    {
        Log.Info($"Сеть: {(Host ? "гость" : "хозяин")} вышел");
        // A guest whose machine can't take the party again says goodbye, too. So while a party is sent again and built, a goodbye
        // counts as a broken line: otherwise a host who lies wrecked would lose his party by it.
        PeerGone(lost: Host && Pair && phase != Phase.Running);
    }

    /// <summary>Ends the game over the network once the other side has been silent, or the two have been stuck, for too long.</summary>
    static void CheckLost()
    {
        float lost = Cfg.netLost;
        bool silent = Now - heardAt >= lost;
        if (!silent && Now - movedAt < STUCK_TIMES * lost) return;
        string how = silent ? $"{lost} с без посылок" : $"{STUCK_TIMES * lost} с без движения";
        Log.Error($"Сеть: связь пропала — {how} ({phase}, такт {Dice.Tick}, стояли {stalls} кадров)");
        heardAt = movedAt = Now;
        if (App.Batch) App.Quit(LOST_CODE);
        else PeerGone(lost: true);
    }

    /// <summary>Goes on without the other side. lost: the connection broke, and nobody said goodbye.</summary>
    static void PeerGone(bool lost)
    {
        if (lost) NetSign.Broken();
        else NetSign.Gone();
        if (!Visiting) PlayAlone(cutOff: lost);
        else if (App.Batch) App.Quit();
        else GuestHome();
    }

    /// <param name="cutOff">Whether the connection broke, and neither player has left on purpose.</param>
    static void PlayAlone(bool cutOff)
    {
        UnFeed();
        if (Pair && phase != Phase.Reloading && World.I.Lives() && Seat.Two) World.I.LeaveSecond(cutOff);
        Off();
        World.I.Alive()?.PauseIfAway();
    }

    /// <summary>Takes a guest whose game with the host has ended to his own main menu.</summary>
    static void GuestHome()
    {
        Off();
        SaveGame.DropHandOver();
        World.DropFlight();
        SaveGame.LoadOnce = ReleaseMenu.MainNext = true;
        Log.Info("Сеть: гость остался один — в главное меню, под ним его своя партия");
        Scenes.Reload();
    }

    /// <summary>Switches the game over the network off on this machine, without telling the other one.</summary>
    static void Off()
    {
        Forget();
        if (NetSign.Waiting) NetSign.Off();
        World.I.Alive()?.NetOff();
        Halt.Apply();
        Log.Info("Сеть: выключена");
    }

    /// <summary>Says goodbye when the program ends.</summary>
    static void End()
    {
        if (!On) return;
        Bye();
        Log.Info($"Сеть: конец, такт {Dice.Tick}, кадров простоя {stalls}, выравниваний {resyncs}");
        Forget();
        SteamCore.Shutdown();
    }

    /// <summary>Clears everything that a later game with somebody else could trip over.</summary>
    static void Forget()
    {
        if (Visiting)
        {
            // A guest saves no party, but his next visit goes on with these counts.
            Achievements.Saved(inPlay: false);
            SharedParty.CheatsNow = ownCheats;
            GameConfig.Unadopt();
            UnitFit.UseOwnValues();
        }
        else
        {
            GameConfig.StopSharing();
            // The tick that would have brought the host's last choice into force may never come.
            if (DifficultyDue >= 0) GameConfig.ShareDifficulty(DifficultyDue);
        }
        UnFeed();
        RemoveNetStep();
        link?.Dispose();
        App.Quitting -= End;
        (link, original, joinAddr, blob, parts, lastInputs) = (null, null, null, null, null, null);
        On = Pair = wanted = steam = steamGuest = joinPending = afterResync = giveUp = false;
        knockSince = refuseUntil = rtt = peerFlightAt = DifficultyDue = difficultyPut = -1;
        (phase, LocalSeat, epoch, flights, blobId) = (Phase.Solo, 0, 0, 0, 0);
        ForgetReport();
        Fx.TakeBack();
        SettingsMenu.ForgetShared();
    }
}
