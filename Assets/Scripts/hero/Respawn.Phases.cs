namespace Tarnwel;

// The steps of a return to life: the screen goes black, the player wakes in the capsule, and a shuttle takes him down. Some
// returns end in the capsule, others begin with the shuttle.
public partial class Respawn
{
    protected override void OnFrame()
    {
        if (!w.Lives() || w != World.I || !Walker.Lives())
        {
            Object.Discard();
            return;
        }
        if (!WaitsForView) t += Time.RealDelta;
        if (!together && phase > Phase.Dark && Other is { phase: > Phase.Dark } other) Join(other);
        switch (phase)
        {
            case Phase.Dark: Darken(); break;
            case Phase.Wake: Wake(); break;
            case Phase.ToDrop: ToDrop(); break;
            case Phase.Drop: Lighten(); break;
        }
    }

    /// <summary>Lets the two players' views become one again, since both have died and both screens have been black.</summary>
    void Join(Respawn other)
    {
        together = other.together = true;
        w.HoldApart(seat: 0, on: false);
        w.HoldApart(seat: 1, on: false);
        Log.Info("Возрождение: погасли оба — кадр двоих снова по расстоянию");
    }

    /// <summary>
    /// Covers the player's part of the screen with black of this opacity, 0 to 1; also his partner's if he comes along (guest).
    /// </summary>
    void Fade(float a)
    {
        if (veil.Lives())
        {
            w.CoverPart(seat, veil.Box);
            veil.Color = Color.Black.WithAlpha(Maths.Clamp01(a));
        }
        if (!veil.Lives() || guest) w.SecondVeil(a);
    }

    /// <summary>
    /// Whether the screen stays black because a pause holds the cameras where the player was before: they would show empty space,
    /// and jump to him afterwards.
    /// </summary>
    bool WaitsForView => Halt.WorldPaused && t <= HOLD && phase is Phase.Wake or Phase.Drop;

    /// <summary>Clears the black screen after a moment; returns true when it is clear.</summary>
    bool Clear()
    {
        Fade(1 - Ease.Smooth((t - HOLD) / LIGHT));
        return Cleared;
    }

    /// <summary>Darkens the screen, and then gives the player his new body.</summary>
    void Darken()
    {
        // Waits until the line between two players' views lies level: only his own half is to go black.
        if (!w.CutTurned) t = 0;
        Fade(Ease.Smooth(t / DARK));
        if (t < DARK) return;
        Restart();
        Go(direct ? Phase.ToDrop : Phase.Wake);
        // The screen is black already, so the shuttle comes in the next frame.
        if (direct) t = DROP_DARK;
    }

    /// <summary>Removes the old body and makes the new one, while the screen is black.</summary>
    void Restart()
    {
        Away(seat);
        if (AstroEscape.Of(seat).Alive() is { } escape) escape.Object.Discard();
        ParkedWalker.Hide(seat);
        Walker.Reborn();
        if (Astronaut.Of(seat).Alive() is { } pilot) pilot.Enter();
        if (!direct) WakeUp();
        if (!Seat.Two || w.SeatOffGround(1 - seat)) w.RespawnMorningOnce();
    }

    /// <summary>Puts the player into a capsule of the platform. If that can't be, the shuttle comes at once.</summary>
    void WakeUp()
    {
        RocketFlight.Wake(pod, drop, seat);
        if (!RocketFlight.Of(seat).Lives())
        {
            direct = true;
            return;
        }
        Achievements.Grant("wake_capsule", seat);
        if (seat == 1) Log.Info($"Кооп: второй просыпается в капсуле {pod + 1} на платформе");
    }

    /// <summary>
    /// Clears the black screen, and then waits until the woken player may go to a shuttle. Without a drop it ends here.
    /// </summary>
    void Wake()
    {
        // The partner leads him to the shuttle that both share, and darkens his screen too.
        if (Other is { LeadsJoint: true }) return;
        if (!Clear()) return;
        if (!drop)
        {
            Object.Discard();
            return;
        }
        // Two who wake share a shuttle: the first waits until his partner is dressed, and the second until he is taken along.
        if (!Suited || Other is { } other && (seat == 1 ? other.WaitsDrop : other.Dressing)) return;
        joint = seat == 0 && Other is { WaitsDrop: true };
        Go(Phase.ToDrop);
    }

    /// <summary>Darkens the screen, and then sends the player down in a shuttle, together with a partner who is ready for it.</summary>
    void ToDrop()
    {
        guest = seat == 0 && !direct && Other == null && RocketFlight.SeatOnPlatform(1, out _);
        if (guest && !veil.Lives()) MakeVeil();
        float dark = Ease.Smooth(t / DROP_DARK);
        Fade(dark);
        var other = joint ? Other : null;
        other?.Fade(dark);
        if (t < DROP_DARK) return;
        RocketFlight.Of(seat).Alive()?.EndScene();
        joint = Seat.Two && other != null;
        if (joint) RocketFlight.Of(1 - seat).Alive()?.EndScene();
        ShuttleDrop.FromSpace(w, resetTower: false, seat);
        Go(Phase.Drop);
        if (!ShuttleDrop.Of(seat).Lives())
        {
            StandAtHome(seat);
            if (joint) StandAtHome(1 - seat);
        }
        else if (joint)
        {
            ShuttleDrop.Of(seat).TakeSecond();
            Log.Info("Возрождение: вниз вдвоём одним челноком");
        }
        else if (guest) RocketFlight.SecondIntoDrop();
        if (joint) other.JoinedDrop();
    }

    /// <summary>Puts a player down at the base if no shuttle can bring him: nobody stays up for ever.</summary>
    void StandAtHome(int who)
    {
        var walker = who == 1 ? Seat.Second.Hero : w.hero;
        if (walker.Lives()) walker.Board(w.HomeX, walker.Facing);
        Landed(who);
        w.RespawnDescent();
        Log.Warn($"Возрождение: челнока нет, место {who + 1} стоит сразу у базы");
    }

    void Lighten()
    {
        if (Clear()) Object.Discard();
    }
}
