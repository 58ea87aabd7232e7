namespace Tarnwel;

// A party passes from one world to the next without touching its own file.
public static partial class SaveGame
{
    /// <summary>The text of a party that the next world takes up, in place of any file.</summary>
    [Lasting(Because.HANDOVER)] static string handedText;

    /// <summary>
    /// The next world takes up this party, from that file; false when it can't be written. Over the network both sides have to
    /// go on alike, so there no disk has a say.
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
        handedText = Json.Write(data, false);
    }

    /// <summary>The next world takes up nothing that was handed over.</summary>
    public static void DropHandOver() => (ReadOnce, handedText) = (null, null);

    static SaveData TakeHanded()
    {
        string text = handedText;
        DropHandOver();
        (LoadOnce, loadNow, takenFrom) = (false, false, "из памяти");
        return Parse(text, takenFrom);
    }
}
