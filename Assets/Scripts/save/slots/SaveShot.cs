using System.Collections;

namespace Tarnwel;

/// <summary>
/// The picture that goes with a save. The party may be saved from the pause menu, so the menu has it taken before it covers
/// the world; other saves take it at the end of their frame.
/// </summary>
public static partial class SaveShot
{
    /// <summary>Why these statics may outlive a world: loading a scene calls Drop.</summary>
    const string LOADS = "сбрасывается загрузкой сцены";

    /// <summary>Runs the routines that take the pictures, since that lasts several frames.</summary>
    sealed class Runner : Component;

    /// <summary>The picture that was taken before the menu covered the world; null for none.</summary>
    [Lasting(LOADS)] static Color32[] held;

    /// <summary>True while the picture that the menu wants is still on its way.</summary>
    [Lasting(LOADS)] static bool holding;

    /// <summary>Path to which the picture is written once it has come; null for none.</summary>
    [Lasting(LOADS)] static string afterHold;

    /// <summary>
    /// Whether a picture is about to be taken at the end of a frame. The loading screen, signs of saving, of a pause and of network
    /// play, the cards of achievements and the frame counter stay hidden for it.
    /// </summary>
    [Lasting(LOADS)] public static bool TakingPicture { get; private set; }

    /// <summary>Number of calls of <see cref="Drop"/>. Pictures that were asked for before the last one come too late.</summary>
    [Lasting(LOADS)] static int gen;

    /// <summary>The last picture that was sent to the disk.</summary>
    [Lasting(Because.HANDOVER)] static Task writing = Task.CompletedTask;

    static Runner runner;

    static Runner Run
    {
        get
        {
            if (runner.Lives()) return runner;
            var home = new SceneObject("SaveShot");
            home.Keep();
            Scenes.Loaded -= Drop;
            Scenes.Loaded += Drop;
            return runner = home.Add<Runner>();
        }
    }

    /// <summary>Whether the loading screen, even while it fades, or the list of past parties is seen over the world.</summary>
    static bool Covered => StatsWindow.IsOpen || World.I.Alive() is { LoadVisible: true };

    /// <summary>Takes the picture now, before a menu covers the world.</summary>
    /// <param name="then">called once it is taken, to show the menu</param>
    public static void Hold(Action then)
    {
        Drop();
        if (App.Batch || Covered)
        {
            then();
            return;
        }
        holding = true;
        int asked = gen;
        Run.StartRoutine(Grab(pixels =>
        {
            if (asked == gen) Arrive(pixels);
            then();
        }));
    }

    static void Arrive(Color32[] pixels)
    {
        (held, holding) = (pixels, false);
        if (afterHold != null) Save(pixels, afterHold, background: false);
        afterHold = null;
    }

    /// <summary>Forgets the picture, which is out of date once the world moves on.</summary>
    public static void Drop()
    {
        (held, afterHold, holding, TakingPicture) = (null, null, false, false);
        gen++;
    }

    /// <summary>
    /// Puts the picture beside a party's file. A party that is saved behind the main menu, the statistics, the launcher or the
    /// loading screen keeps the one that it has.
    /// </summary>
    public static void Write(string path)
    {
        if (string.IsNullOrEmpty(path) || App.Batch) return;
        if (held != null) Save(held, path, background: false);
        else if (holding) afterHold = path;
        else if (!GameInput.MenuTakesInput && !Covered) Run.StartRoutine(Grab(pixels => Save(pixels, path, background: true)));
    }

    /// <summary>
    /// Writes a picture after those that are being written already. Without "background", waits until it is on the disk.
    /// </summary>
    internal static void Save(Color32[] pixels, string path, bool background)
    {
        if (pixels == null) return;
        // One after the other: of two pictures for one file, the later one stays.
        writing = writing.ContinueWith(_ => Put(pixels, path), TaskScheduler.Default);
        if (!background) writing.Wait();
    }

    static void Put(Color32[] pixels, string path)
    {
        try
        {
            SafeFile.Write(path, Texture.EncodePng(pixels, W, H));
        }
        catch (Exception e)
        {
            Log.Warn($"Снимок записи: не положить {path} — {e.Message}");
        }
    }
}
