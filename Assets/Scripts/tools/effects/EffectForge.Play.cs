namespace Tarnwel;

// The chosen effect plays in the film, by real time: the game stands still meanwhile.
public sealed partial class EffectForge
{
    /// <summary>Minimum seconds between two restarts of the effect while a slider is dragged.</summary>
    const float REPLAY_GAP = 0.25f;

    /// <summary>Objects that the effect's last start has put into the world.</summary>
    readonly List<SceneObject> live = [];

    /// <summary>Holds effects in place of the world's stage while that rests; null until it is needed.</summary>
    SceneObject spare;

    /// <summary>Seconds of film since the effect began.</summary>
    float showT;

    /// <summary>Whether a knob was turned since the last start.</summary>
    bool askPlay;

    /// <summary>Real time of the last start.</summary>
    double playedAt = double.NegativeInfinity;

    public void Tick()
    {
        if (!on || !stage.Lives()) return;
        if (locked != Fx.SetAside) Reload();
        Fx.RunAhead();
        Fit();
        MakeFilm();
        PaintBars();
        if (Cur is not { } item) return;
        // An effect that is drawn frame by frame follows its knobs while it runs.
        if (askPlay && Time.RealNow - playedAt > REPLAY_GAP && (item.Spawn != null || showT >= item.Beat)) Play();
        showT += Time.RealDelta * Fx.Speed;
        if (loop || showT < item.Beat) item.Frame?.Invoke(Fx.SPOT, showT);
        if (loop && showT >= item.Beat) Play();
    }

    /// <summary>Plays the effect from its beginning.</summary>
    void Play()
    {
        if (!on) return;
        Stop();
        (showT, playedAt, askPlay) = (0, Time.RealNow, false);
        if (Cur?.Spawn is not { } spawn || World.I.Alive() is not { } world || !world.Stage.Lives()) return;

        // An effect that is only shown must not count among those of the game.
        var was = (world.Stage, world.Vapors, world.VaporSparks);
        // The world's stage rests while time on the ground stands still, and effects on it would rest too.
        if (!world.Stage.ActiveInTree) world.Stage = spare = spare.Alive() ?? new("spare", stage) { Position = default };
        int before = world.Stage.Children.Count;
        try { spawn(Fx.SPOT); }
        finally
        {
            for (int i = before; i < world.Stage.Children.Count; i++) live.Add(world.Stage.Children[i]);
            (world.Stage, world.Vapors, world.VaporSparks) = was;
        }
    }

    void Stop()
    {
        // At once, or else the next start could use a part again that vanishes with this frame.
        foreach (var part in live) part.DiscardNow();
        live.Clear();
        // In slow motion the old smoke and sparks would hang in the next start for many seconds. They aren't among the parts: a
        // blast throws some later, and sparks that have gone out are used again. Everything so far to the right is the designer's,
        // not the game's.
        Motes.Clear(Fx.SPOT.X / 2);
        Puff.Clear(Fx.SPOT.X / 2);
    }
}
