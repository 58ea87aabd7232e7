using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>
/// A party in a real window, with frames of a fixed length. They are drawn only when the test looks, because without a graphics
/// card the processor has to do it. Sounds aren't read ahead.
/// </summary>
sealed class WindowParty : IDisposable
{
    const float STEP = 1 / 60f, BOOT_SECONDS = 60;

    /// <summary>Seconds of a frame in which nothing moves visibly.</summary>
    const float INSTANT = 1e-6f;

    public readonly Party Party;

    readonly Action usualRender =
        FrameLoop.Standard.SelectMany(phase => phase.Steps).Single(step => step.Kind == typeof(RenderStep)).Run;
    Action beforeRender;
    Photo taken;
    bool photographs;

    /// <summary>Whether every frame is drawn, and not only those that <see cref="Take"/> returns.</summary>
    public bool Draws;

    /// <param name="keys">Launch keys, such as "--seed=7".</param>
    /// <param name="drawsBoot">Whether frames are drawn until the party begins.</param>
    public WindowParty(string[] keys, bool drawsBoot = false)
    {
        (Draws, Sfx.ReadsAhead) = (drawsBoot, false);
        Party = new(window: true, [.. keys, "--screen=1280x720"]);
        Time.ForcedDelta = STEP;
        (GameConfig.I.game.vsync, GameConfig.I.game.frameCap, GameConfig.I.game.framePace) = (0, 0, 0);
        try
        {
            AwaitWorld();
        }
        catch
        {
            // Left open, the window's sound would go on while the next tests run, and could end their process.
            Party.Dispose();
            throw;
        }
    }

    public World World => Party.World;

    /// <summary>Reloads the scene, as a load or a flight does, and plays on until the new world is seen.</summary>
    public void NextWorld()
    {
        Scenes.Reload();
        Party.Frames();
        AwaitWorld();
    }

    void AwaitWorld()
    {
        TakeOverDrawing();
        Party.Until(() => !BootLoop.Running, BOOT_SECONDS);
        TakeOverDrawing();
        Draws = false;
        Party.Until(() => !World.LoadVisible, BOOT_SECONDS);
    }

    /// <summary>
    /// Lets this class decide which frames are drawn. That must be done again after the boot: its frames have steps of their own,
    /// and it puts the usual ones back when it is done.
    /// </summary>
    public void TakeOverDrawing() => FrameLoop.Install([.. FrameLoop.Current.Select(phase => phase with
    {
        Steps = [.. phase.Steps.Select(step => step.Kind == typeof(RenderStep) ? step with { Run = Render } : step)],
    })]);

    void Render()
    {
        beforeRender?.Invoke();
        if (Draws || photographs) usualRender();
        if (photographs) taken = Photo.OfScreen();
    }

    /// <summary>Draws one more frame, in which no time passes.</summary>
    /// <param name="last">Done when all scripts have run, so that none can undo it.</param>
    public Photo Take(Action last = null)
    {
        (Time.ForcedDelta, photographs, beforeRender, taken) = (INSTANT, true, last, null);
        Party.Frames();
        (Time.ForcedDelta, photographs, beforeRender) = (STEP, false, null);
        Assert.True(taken != null, "The frame was not drawn.");
        return taken;
    }

    public void Dispose() => Party.Dispose();
}
