namespace Tarnwel;

// A save that play doesn't wait for: the disk takes its time, and whatever follows a save comes once the party lies there.
public static partial class SaveGame
{
    /// <summary>The save that is being written; its result tells whether it reached the disk.</summary>
    [Lasting(Because.PROGRAM)] static Task<bool> arriving;

    /// <summary>Called once the save that is being written has reached the disk, with true if play goes on meanwhile.</summary>
    [Lasting(Because.PROGRAM)] static Action<bool> onArrival;

    /// <summary>Called instead if the disk has refused the save; null if nobody wants to know.</summary>
    [Lasting(Because.PROGRAM)] static Action onFailure;

    /// <summary>
    /// Writes the party to its slot, or to the file that a launch key names. If it mustn't be written, neither action is called.
    /// </summary>
    /// <param name="then">called once the party is written, mostly in a later frame</param>
    /// <param name="failed">called instead, if the disk refuses the party</param>
    public static void WriteInPlay(SaveData data, Action then, Action failed = null)
    {
        FinishSaving();
        if (FileFor(data, null, out bool inSlot) is not { } path) return;
        onFailure = failed;
        Try(() =>
        {
            string text = TextFor(data), id = data.world.statsId, continueFile = inSlot ? ContinueFileOf(SlotOf(id)) : null;
            onArrival = inPlay =>
            {
                if (inSlot) Saved(id, inPlay);
                then();
            };
            arriving = PlayerFiles.RunInBackground(() => Try(() =>
            {
                WriteParty(path, text, inSlot);
                if (inSlot && TakesSlot(id, TextOf(continueFile))) PlayerFiles.Write(continueFile, id);
                LogWritten(data, path);
            }, "не записать " + path));
            App.Quitting -= FinishSaving;
            App.Quitting += FinishSaving;
        }, "не записать " + path);
    }

    /// <summary>Finishes a save that has reached the disk. Called in every frame of play.</summary>
    public static void FinishIfWritten()
    {
        if (arriving is { IsCompleted: true }) Arrived(inPlay: true);
    }

    /// <summary>Waits for the save that is being written. Call it before looking for parties on the disk.</summary>
    static void FinishSaving()
    {
        if (arriving != null) Arrived(inPlay: false);
    }

    static void Arrived(bool inPlay)
    {
        var (written, follow, failed) = (arriving.Result, onArrival, onFailure);
        (arriving, onArrival, onFailure) = (null, null, null);
        if (written) Try(() => follow(inPlay), "не отметить запись");
        else failed?.Invoke();
    }

    /// <summary>
    /// Tries to write a file as large as a party into the party's folder, and deletes it again. The task's result tells whether
    /// that worked.
    /// </summary>
    public static Task<bool> TestDiskSpace()
    {
        const int ROOM = 1 << 20;
        string file = FilePath + ".room";
        return PlayerFiles.RunInBackground(() => Try(() =>
        {
            SafeFile.Write(file, new byte[ROOM]);
            File.Delete(file);
        }, "партию будет некуда записать, " + file));
    }
}
