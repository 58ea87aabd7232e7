namespace Tarnwel;

// A party passes from one world to the next without touching its own file.
public static partial class SaveGame
{
    /// <summary>The text of a party that the next world loads in place of any file.</summary>
    [Lasting(Because.HANDOVER)] static string handedText;

    /// <summary>
    /// Makes the next world load this party, which is written to the given file. Returns false if that fails. In a network game
    /// the party stays in memory: both machines must go on alike, whatever their disks do.
    /// </summary>
    public static bool HandOver(SaveData data, string path)
    {
        if (Lockstep.On) HandOverInMemory(data);
        else if (Write(data, path)) ReadOnce = path;
        else return false;
        return true;
    }

    public static void HandOverInMemory(SaveData data)
    {
        data.version = VERSION;
        handedText = Json.Write(data, pretty: false);
    }

    /// <summary>Makes the next world load nothing that was handed over.</summary>
    public static void DropHandOver() => (ReadOnce, handedText) = (null, null);

    /// <summary>Returns the party that was handed over in memory, and forgets it: the next world reads a file again.</summary>
    static SaveData TakeHanded()
    {
        string text = handedText;
        DropHandOver();
        (LoadOnce, loadNow, takenFrom) = (false, false, "из памяти");
        return Parse(text, takenFrom);
    }
}
