namespace Tarnwel;

// What a game over the network needs of the world.
public partial class World
{
    WorldHashes WorldHashes => field ??= new(this);

    /// <summary>Returns a hash of what a save would hold, without wall-clock times and statistics.</summary>
    /// <param name="tick">The tick for which NetSections will know the sections; −1 if it needn't.</param>
    public uint WorldHash(int tick) => WorldHashes.WorldHash(tick);

    /// <summary>Returns a hash for each section of the party's record; null if the tick is too long ago.</summary>
    public uint[] NetSections(int tick) => WorldHashes.NetSections(tick);

    /// <summary>Logs where the other machine's world differs, and returns the first sections that do.</summary>
    public List<int> NetDiverged(int tick, uint[] theirs) => WorldHashes.NetDiverged(tick, theirs);

    /// <summary>Returns the text of a section, cut if it is long; empty if it isn't kept.</summary>
    public string NetSectionJson(int tick, int index) => WorldHashes.NetSectionJson(tick, index);

    public string NetSectionName(int tick, int index) => WorldHashes.NetSectionName(tick, index);

    /// <summary>Returns a line by which two runs can be compared.</summary>
    public string Fingerprint(int tick) => TwinPrint.Of(this, tick, twinDumpPath);

    /// <summary>Returns the party's record as the other machine gets it.</summary>
    public string NetSave()
    {
        var party = CaptureToFallAgain();
        party.version = SaveData.VERSION;
        return Json.Write(party);
    }

    /// <summary>Returns the party's record, with which a new hero who is still in his pod falls again.</summary>
    SaveData CaptureToFallAgain()
    {
        var party = Capture();
        party.rocket.introFall = IntroAhead && float.IsNaN(party.world.astro.walkerX);
        return party;
    }

    /// <summary>
    /// Lets frames follow the clock again after a game over the network. A run that is compared with another one keeps its fixed
    /// steps.
    /// </summary>
    public void NetOff()
    {
        if (TwinRun.twin) return;
        RealClock.Locked = false;
        Time.ForcedDelta = 0;
    }

    /// <summary>Pauses the game if its player is in another window. As long as two played, it went on without him.</summary>
    public void PauseIfAway()
    {
        if (App.Focused) return;
        FocusPause.OnFocus(has: false);
        ReleaseMenu.OnFocusLost();
    }

    /// <summary>
    /// Whether a player asks for a new party after a lost one. Over the network only the host begins it, whichever player asks: he
    /// gets the guest's keys as the second player's input.
    /// </summary>
    static bool NewPartyAsked =>
        NetSolo ? OwnSeat == 0 && (GameInput.AnyPressed() || GameInput.Second.Fed?.Firm > 0) : GameInput.AnyPressed();
}
