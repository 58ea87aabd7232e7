using static Tarnwel.GameInput;

namespace Tarnwel;

// At the bottom of the shaft: the choice of a biome on the hologram, and the station's flight there.
public sealed partial class PlatformVisit
{
    /// <summary>Brightness of the hologram's flash while the full ring, which confirms the choice, blinks.</summary>
    const float COMMIT_FLASH = 0.35f;

    /// <summary>Whether a choice has been made or skipped since the pod came down, or since the station's last flight.</summary>
    bool holoDone;

    /// <summary>The station's flight to another biome; null while it stays where it is.</summary>
    StationFlight flight;

    /// <summary>Whether the log has the widest view of this flight.</summary>
    bool flightLogged;

    /// <summary>Whether the pod is at the bottom of the shaft or on its way there.</summary>
    bool Lowered => state is State.PodDown or State.Fly or State.Prep;

    /// <summary>Whether the hologram is up for a choice.</summary>
    bool Choosing => state == State.PodDown && bay.AtBottom && bay.GateOpen && !holoDone;

    void SkipToHologram()
    {
        (HoloDemo, vx, x, y) = (false, 0, bay.PodX, platform.DeckY);
        gear?.Unclip(sr);
        bay.SnapDown();
        Go(State.PodDown, "ключ --holo — челнок внизу шахты");
    }

    void ChooseBiome()
    {
        if (bay.AtBottom)
        {
            bay.WantGate = true;
            Hold(on: true);
        }

        // Who went down alone goes on alone, although his partner has come up meanwhile and leads now.
        if (Follows && Choosing) HoldHome("первый проснулся наверху — второй спускается один");
        if (bay.Hatch.Committed || state != State.PodDown) return;
        if (PodPressed(Command.Up)) RaisePod();
        if (PodPressed(Command.Right)) bay.Holo.Step(1);
        if (PodPressed(Command.Left)) bay.Holo.Step(-1);

        // A swipe reaches no other machine, so over the network only the buttons turn the globe.
        if (!TouchPad.Mobile || Feeding) return;
        TouchPad.Carousel();
        int turns = TouchPad.Turns();
        for (int i = 0; i < Math.Abs(turns); i++) bay.Holo.Step(-Math.Sign(turns));
    }

    /// <summary>Moves the hologram and bay.Hatch, the ring that fills while a player holds the key to confirm a choice.</summary>
    void HoloTick(float dt)
    {
        bool lowered = Lowered;
        if (FlyDemo && Choosing && bay.Holo.Ready) FlyAnywhere();
        if (!lowered) holoDone = false;
        if (Choosing && !World.BiomeChoice) HoldHome("второй игрок внизу — выбора биома нет, спуск к нему");

        bool down = state == State.PodDown;
        (bay.Holo.Want, bay.Holo.Flash) = (Choosing, down && bay.Hatch.Committed ? COMMIT_FLASH : 0);
        bool held = down && (PodHeld(Command.Down) || PodHeld(Command.Action));
        if (bay.Hatch.Tick(dt, down && bay.Holo.RingUp, held, waiting: false) && down && !holoDone) HoloCommit();
        if (!Lowered && bay.Hatch.Committed) bay.Hatch.Reset();
        if (!ShuttleGone) camK = Maths.Toward(camK, lowered ? 1 : 0, dt / HOLO_CAM_T);
    }

    /// <summary>For a launch key: chooses the next biome other than the one below, and flies there.</summary>
    void FlyAnywhere()
    {
        for (int i = 0; i < PlanetGlobe.Count && bay.Holo.SelectedHome; i++) bay.Holo.Step(1);
        FlyDemo = false;
        HoloCommit();
    }

    /// <summary>Prepares the pod for the biome that the party is in, without a choice.</summary>
    /// <param name="told">The reason, for the log.</param>
    void HoldHome(string told)
    {
        holoDone = true;
        World.I.Alive()?.NextBiome = null;
        Go(State.Prep, told);
    }

    /// <summary>Confirms the biome on the hologram: the pod is prepared if it lies below, else the station flies there first.</summary>
    void HoloCommit()
    {
        holoDone = true;
        // Whoever keeps holding the key through the station's flight hasn't confirmed the next choice with it.
        Ctl.EatEnter();
        if (Follower is { InShuttle: true } second) second.Ctl.EatEnter();
        if (bay.Holo.SelectedHome || bay.Holo.Selected is not { } biome)
        {
            Go(State.Prep, "выбор биома — под станцией, подготовка челнока");
            return;
        }
        World.I.Alive()?.NextBiome = biome == Biomes.Current ? null : biome.Key;
        flight = new(bay.Holo.Home, Array.IndexOf(Biomes.All, biome));
        Go(State.Fly);
    }

    void FlyStation(float dt)
    {
        flight.Tick(dt, platform, this);
        if (flight.Peak && !flightLogged)
        {
            flightLogged = true;
            string view = World.I.ViewCamera(0).Alive() is { } eye ? $"{eye.HalfHeight:0}" : "?";
            Log.Info($"Платформа: перелёт — обзор камеры {view}, отъезд {StationFlight.ViewK:0.00}");
        }
        if (!flight.Done) return;
        flight.End();
        (flight, flightLogged, holoDone) = (null, false, false);
        bay.Hatch.Reset();
        Go(State.PodDown, "станция над выбранным биомом — голограмма снова");
    }
}
