using Tarnwel;

namespace Game.Tests.Core;

/// <summary>A world of nothing but cameras and walkers, without a window. It is never woken, so no party starts in it.</summary>
sealed class ViewStage : IDisposable
{
    public const float STEP = 1 / 60f;

    readonly ErrorWatch errors = new();

    public readonly World World = new();
    public readonly Walker First;

    public ViewStage()
    {
        App.Begin(["-batchmode"]);
        GameConfig.Load();
        // This world lacks most parts: it can't be saved, and nothing grows in it.
        GameConfig.I.game.saveMorning = GameConfig.I.worldMap.acidCount = 0;
        PartyState.Begin();
        World.I = World;
        World.camZoom = World.BaseZoom;
        World.BuildCamera();
        World.hero = First = Add(0);
        World.SnapCamera(0, zoom: true);
        Frames(1);
    }

    /// <summary>Pixels from the first walker to the middle of his view; below 0 if that is to his left.</summary>
    public float Ahead => World.camX - First.X;

    public static Walker Add(float x) => new SceneObject("walker") { Position = new(x, 0) }.Add<Walker>();

    /// <summary>Lets a second player join, in a walker at x.</summary>
    public Walker Join(float x)
    {
        Seat.Second.Hero = Add(x);
        return (Walker)Seat.Second.Hero;
    }

    public void ShowLoadScreen()
    {
        World.loadScreen = new UiObject("LoadScreen").Add<LoadScreen>();
        World.loadScreen.Init();
        World.loadScreen.Show(saving: false, then: null);
    }

    public void Frames(int count, Action each = null)
    {
        for (int i = 0; i < count; i++)
        {
            App.Frame();
            each?.Invoke();
            World.UpdateCamera(STEP);
            World.CatchUpLift();
            World.CatchUpCamera();
        }
    }

    public void Seconds(float seconds, Action each = null) => Frames((int)(seconds / STEP), each);

    public void Dispose()
    {
        World.EndViews();
        Seat.Second.Hero = null;
        World.I = null;
        App.End();
        errors.Dispose();
    }
}

class Walker : Protagonist
{
    public override float TopSpeed => 100;

    /// <summary>Only the test moves it.</summary>
    protected override void OnFrame() { }

    public void Walk(float speed)
    {
        Vx = speed;
        X += speed * ViewStage.STEP;
        if (speed != 0) Facing = Math.Sign(speed);
    }
}

/// <summary>Something else that a view can follow.</summary>
sealed class Machine : Component, World.ICamTarget
{
    public float CamX => Object.Position.X;
    public float CamVx => 0;
    public float CamTop => 0;
    public int CamFace => 1;
}
