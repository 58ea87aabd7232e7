namespace Tarnwel;

/// <summary>
/// Robots are drawn from old sheets or from new ones, whose names end in "_new". This is the switch between them, with the facts
/// about the new ones. A part that has no new sheet keeps its old one, so the two sets mix. In the new look a gardener's head also
/// shows his trade.
/// </summary>
public static partial class RobotLook
{
    public const string SUFFIX = "_new";

    /// <summary>Beginning of the keys under which UnitFit keeps the joints of the new drawings.</summary>
    public const string KEY = "new/";
    const string FILE = "robot_look.txt";

    [Lasting(Because.SETTING)] static bool isNew, loaded;

    /// <summary>Name of each sheet's new twin; null for none.</summary>
    [Lasting(Because.ASSET)] static readonly Dictionary<string, string> pairs = [];

    /// <summary>Whether robots are drawn from the new sheets.</summary>
    public static bool IsNew
    {
        get
        {
            Load();
            return isNew;
        }
    }

    /// <summary>Shows all robots in the new look or in the old one, and keeps that choice in a file.</summary>
    public static void Set(bool wantNew)
    {
        if (IsNew == wantNew) return;
        isNew = wantNew;
        try
        {
            if (!GameConfig.Frozen) SafeFile.Write(Path.Combine(GameConfig.Folder, FILE), wantNew ? "new" : "old");
        }
        catch (Exception e)
        {
            Log.Error("RobotLook: не записать robot_look.txt: " + e.Message);
        }
        UnitFit.Touch();
    }

    static void Load()
    {
        if (loaded) return;
        loaded = true;
        try
        {
            string path = GameConfig.Pick(FILE);
            isNew = File.Exists(path) && File.ReadAllText(path).Trim() == "new";
        }
        catch (Exception e)
        {
            Log.Error("RobotLook: не прочитать robot_look.txt: " + e.Message);
        }
    }

    static string PairOf(string sheet)
    {
        if (sheet == null) return null;
        if (!pairs.TryGetValue(sheet, out string twin))
            pairs[sheet] = twin = Tex.Maybe(sheet + SUFFIX) != null ? sheet + SUFFIX : null;
        return twin;
    }

    /// <summary>Returns the name of the sheet from which a part is drawn.</summary>
    public static string Sheet(string sheet) => IsNew ? NewSheet(sheet) : sheet;

    /// <summary>Returns the name of the sheet from which the new look draws a part, also while the old one is chosen.</summary>
    public static string NewSheet(string sheet) => PairOf(sheet) ?? sheet;

    /// <summary>Whether a sheet has a new twin, also while the old look is chosen.</summary>
    public static bool HasNew(string sheet) => PairOf(sheet) != null;

    /// <summary>Whether a chassis or a body has pictures for turning round.</summary>
    public static bool HasTurn(string sheet) => Tex.Maybe(Sheet(sheet) + "_turn") != null;

    /// <summary>Whether the hips sway on this chassis as it walks.</summary>
    public static bool HasHips(string chassisSheet) => Hips(Sheet(chassisSheet)) != null;

    /// <summary>Whether any part of a robot has a new drawing.</summary>
    public static bool Touches(RobotParts.Head head, string chassisSheet, string bodySheet) =>
        HasNew(chassisSheet) || HasNew(bodySheet) || HasNew(Rig.VisorSheet(head.Sheet, bodySheet));
}
