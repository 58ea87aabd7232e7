using System.Collections;

namespace Tarnwel;

// What is built in which step. Each ends with its weight on the loading bar; BootClock.BootTotal is their sum. If the game has a
// window, a frame runs steps until 1/60 s is over, or until a step has weight 0: that lets the frame be drawn. Without a window,
// all run at once.
public partial class World
{
    /// <summary>Weight on the loading bar of each of the twelve steps that put things on the map: 1.06 together.</summary>
    const float PART = 0.08833333f;

    /// <summary>Empty steps before the save is read, for finding out what depends on the number of frames.</summary>
    int twinLag;

    IEnumerator BootSteps()
    {
        var bootCam = OpenCurtain();
        yield return 0f;
        yield return 0f;

        SetupBiome();
        SeedDice();
        if (App.Batch) Audio.Volume = 0;
        WarmSheets();
        yield return 0.49f;

        BuildRoots();
        ReadLaunchKeys();
        Lockstep.ShareCheats();
        DropReplayKeys();
        for (int i = 0; i < twinLag; i++) yield return 0f;
        AuditSave();
        ResumeClock();
        BuildCamera();
        bootCam.Discard();
        BuildWeather();
        BuildSky();
        BuildGround();
        yield return 0.04f;

        var parts = BuildEntities();
        while (parts.MoveNext()) yield return parts.Current;
        if (simLog) LogGaps();
        yield return PART;

        BuildLight();
        BuildHud();
        BuildRulers();
        BuildScreens();
        yield return 0.35f;

        if (IsSandbox)
        {
            BuildSandbox();
            yield return 2f;
        }
        new UiObject("CheatBar", Object).Add<CheatBar>().Init();
        yield return 1.1f;

        StartPlay();
        if (WarmSky()) yield return 0f;
        if (Veiled && GpuWarm.Stage(cam, BeginsWithNothing))
        {
            yield return 0f;
            yield return 0f;
            GpuWarm.Clear();
        }
        while (GpuWarm.CatchUp(BeginsWithNothing)) yield return 0f;
        yield return 0.02f;
    }

    /// <summary>True for a player's new party in the first biome. Nothing of the late game can appear there soon.</summary>
    bool BeginsWithNothing => Fresh && !IsSandbox && !ToolWorld && !LaunchKeys && Biomes.Current.Number == 1;

    /// <summary>What the loading screen needs; returns the camera that clears the screen until there is a real one.</summary>
    SceneObject OpenCurtain()
    {
        LightCore.Begin();
        GameConfig.Load();
        ReleaseMode.Boot();
        var eye = new SceneObject("BootCamera").Add<Camera>();
        (eye.ClearColor, eye.Mask, eye.Depth) = (LoadScreen.VEIL, 0, -100);
        BuildLoadScreen();
        if (!App.Batch && !FlightCover.Raise(Object) && loadScreen.Lives()) loadScreen.Boot();
        return eye.Object;
    }

    static void WarmSheets()
    {
        long from = Time.Ticks;
        Tex.WarmAll();
        Log.Info($"Листы прогреты за {MsSince(from):0} мс");
    }

    /// <summary>A new thing of this kind, named after it.</summary>
    internal static T Under<T>(SceneObject parent) where T : Component, new() => new SceneObject(typeof(T).Name, parent).Add<T>();

    internal static double MsSince(long ticks) => (Time.Ticks - ticks) * 1000.0 / Time.TicksPerSecond;

    /// <summary>A new thing on the stage, named after its kind.</summary>
    public T New<T>(Action<T> init) where T : Component, new()
    {
        var thing = Under<T>(Stage);
        init(thing);
        return thing;
    }
}
