using System.Collections;

namespace Tarnwel;

// How a scene's world comes to be.
public partial class World
{
    readonly BootClock bootClock = new();

    /// <summary>The game is one scene, and the scene is one world.</summary>
    public static void DefineScene() => Scenes.Define(0, static () => new SceneObject("World").Add<World>());

    protected override void OnWake()
    {
        PartyState.Begin();
        Halt.Reset();
        I = this;
        Lockstep.OpenPort();
        Boot(BootSteps());
    }

    /// <summary>
    /// Builds the world. In a window, the first step is taken now and the others in the next frames, short ones together; without
    /// a window, all are taken now.
    /// </summary>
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

    /// <summary>
    /// Called when a step has failed: half a world never runs. If it was a saved party's, the next try takes the save
    /// before it, and the one after that no save. Otherwise, or if a developer has named the file, the run ends.
    /// </summary>
    void BootFailed(Exception error)
    {
        Log.Exception(error);
        if (Object.Lives()) Object.Active = false;
        DropFlight();
        if (SaveGame.PrepareRetry()) Scenes.Reload();
        else App.Quit(1);
        Lockstep.WorldFailed();
    }

    /// <summary>Called after each step: moves the loading bar on.</summary>
    /// <param name="weight">What the step has yielded, as <see cref="BootClock.BootMark"/> takes it.</param>
    void BootMark(object weight)
    {
        Lockstep.SayBuilding();
        float took = bootClock.BootMark(weight);
        if (FlightCover.Active) FlightCover.I.Step(bootClock.Progress, took);
        else if (loadScreen.Lives()) loadScreen.BootStep(bootClock.Progress, took);
    }

    void BootFinished()
    {
        bootClock.Finish();
        if (loadScreen.Lives()) loadScreen.BootDone();
        Lockstep.Begin(Seed);
        SteamCore.Boot();
    }
}
