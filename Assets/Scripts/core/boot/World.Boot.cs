using System.Collections;
using System.Globalization;

namespace Tarnwel;

// How a scene's world comes to be: the steps, how long each took, and how far the loading bar is.
public partial class World
{
    const string SLOW_KEY = "--slow=";
    const float SLOWEST = 20;

    /// <summary>How many times as long each step takes, for looking at the loading screen; −1 as long as nobody asked.</summary>
    [Lasting(Because.LAUNCH_KEY)]
    static float slowBoot = -1;

    // Real seconds since the program started: when the boot began, and when its last step ended.
    double bootAt, bootMark;

    /// <summary>The weight of the steps that are done.</summary>
    float bootDone;

    /// <summary>Milliseconds of each step.</summary>
    readonly List<int> bootSteps = [];

    static float BootTotal => IsSandbox ? 5.06f : 3.06f;
    float BootProgress => bootDone / BootTotal;

    /// <summary>The game is one scene, and the scene is one world.</summary>
    public static void DefineScene() => Scenes.Define(0, static () => new SceneObject("World").Add<World>());

    protected override void OnWake()
    {
        PartyState.Begin();
        Halt.Reset();
        I = this;
        bootAt = bootMark = Time.SinceStart;
        Boot(BootSteps());
    }

    /// <summary>In a window the first step is taken now and each other one in a frame of its own; without one all at once.</summary>
    internal void Boot(IEnumerator steps)
    {
        try
        {
            while (steps.MoveNext())
            {
                BootMark(steps.Current);
                if (App.Batch) continue;
                BootLoop.Run(steps, BootMark, BootFinished, BootFailed);
                return;
            }
            BootFinished();
        }
        catch (Exception error)
        {
            BootFailed(error);
        }
    }

    /// <summary>Half a world never runs. If it was a saved party's, the game starts anew; otherwise the run ends.</summary>
    void BootFailed(Exception error)
    {
        Log.Exception(error);
        if (Object.Lives()) Object.Active = false;
        DropFlight();
        if (SaveGame.Refuse()) Scenes.Reload();
        else App.Quit(1);
        Lockstep.WorldFailed();
    }

    void BootMark(object weight)
    {
        if (SlowBoot > 1) Thread.Sleep(Ms((Time.SinceStart - bootMark) * (SlowBoot - 1)));
        float took = CloseStep();
        if (weight is float share) bootDone += share;
        if (FlightCover.Active) FlightCover.I.Step(BootProgress, took);
        else if (loadScreen.Lives()) loadScreen.BootStep(BootProgress, took);
    }

    /// <summary>Notes how long the step took; answers seconds.</summary>
    float CloseStep()
    {
        double now = Time.SinceStart, took = now - bootMark;
        bootSteps.Add(Ms(took));
        bootMark = now;
        return (float)took;
    }

    void BootFinished()
    {
        CloseStep();
        Log.Info($"Запуск: готов за {Ms(bootMark - bootAt)} мс (шаги, мс: {string.Join(" · ", bootSteps)})");
        if (loadScreen.Lives()) loadScreen.BootDone();
        Lockstep.Begin(Seed);
        SteamCore.Boot();
    }

    static int Ms(double seconds) => (int)Math.Round(seconds * 1000);

    static float SlowBoot
    {
        get
        {
            if (slowBoot >= 0) return slowBoot;
            slowBoot = 1;
            foreach (string key in App.Args)
                if (key.StartsWith(SLOW_KEY) &&
                    float.TryParse(key.AsSpan(SLOW_KEY.Length), NumberStyles.Float, CultureInfo.InvariantCulture, out float times))
                    slowBoot = Math.Clamp(times, 1, SLOWEST);
            return slowBoot;
        }
    }
}
