namespace Tarnwel;

// The fall from the top of the sky to the ground.
public sealed partial class ShuttleDrop
{
    /// <summary>Height of a pod in pixels.</summary>
    internal const float POD_H = 64;

    /// <summary>How far the view zooms out during the flight: it shows twice as much in each direction.</summary>
    const float FLIGHT_ZOOM = 2;

    /// <summary>Altitude in pixels below which the air brakes the pod.</summary>
    const float AIR_FROM = 5500;

    /// <summary>Greatest speed above the air, and the speed to which the air brakes the pod, in pixels per second.</summary>
    const float V_ENTRY = 950, V_AIR = 390;

    /// <summary>Pixels per second squared by which the pod speeds up above the air, and slows down in it.</summary>
    const float FALL_ACC = 210, DRAG = 170;

    /// <summary>Altitudes in pixels between which a pod from the platform goes from the cruise height to its true one.</summary>
    const float RISE_FROM = 7800, RISE_TO = 6800;

    /// <summary>Altitudes in pixels below which the view zooms in again, and moves down to the ground.</summary>
    const float ZOOM_FROM = 1400, SETTLE_FROM = 900;

    /// <summary>Speed in pixels per second below which the first sonic boom comes.</summary>
    const float BOOM_V = 720;

    /// <summary>Seconds from the first sonic boom to the second.</summary>
    const float BOOM_GAP = 0.22f;

    /// <summary>Speed of the fall in pixels per second.</summary>
    float v;

    /// <summary>At 0 the pod hangs at the cruise height while the sky goes by; at 1 it is as high as the altitude says.</summary>
    float rise;

    /// <summary>
    /// True from the first frame of the fall on. In that frame the platform's warlord, if awaited, is sent after the first
    /// player's pod.
    /// </summary>
    bool chased;

    /// <summary>
    /// Whether the platform's warlord is to come down beside this pod. That is settled as the fall begins: he never joins a pod
    /// that was already on its way or on the ground when he jumped.
    /// </summary>
    bool followed;

    /// <summary>True once the roar of the entry has taken the place of the wind of the fall, for good.</summary>
    bool fallHeard;

    /// <summary>Number of sonic booms so far.</summary>
    int booms;

    /// <summary>Second of the fall at which the first boom came; −1 before.</summary>
    float boomT = -1;

    /// <summary>Pixels of altitude above the cruise height.</summary>
    float OverCruise => Math.Max(Alt - RocketFlight.CRUISE_Y, 0);
    float PodY => Math.Min(Alt, RocketFlight.CRUISE_Y) + rise * OverCruise;

    void Fall(float dt)
    {
        if (!chased)
        {
            followed = w.WarlordFollows || w.WarlordAwaited;
            if (seat == 0) PlatformWarlord.Chase(w, order - 1);
        }
        chased = true;
        Descend(dt);
        float y = PodY;
        Entry(dt, y);
        FallSounds();
        Booms();

        PlacePod();
        pod.Color = door.Color = HeatTint;
        plasma.Tick(dt, heat, x, y);
        Brake(dt, y);

        float zoom = Maths.Smooth(FLIGHT_ZOOM, 1, 1 - Alt / ZOOM_FROM);
        // In half a screen the view would be on the ground long before the pod, and show nothing of it.
        float least = Math.Max(y + POD_H - w.TopOverLift(seat), 0);
        view.Camera(dt, y, POD_H, zoom, settle: 0, settleK: Ease.Smooth(1 - Alt / SETTLE_FROM), least);
        if (Alt <= 0) Crash();
    }

    void PlacePod() => pod.Object.Position = door.Object.Position = new(x, PodY);

    /// <summary>Lets the pod fall, and the sky with it.</summary>
    void Descend(float dt)
    {
        v = Alt > AIR_FROM ? Maths.Toward(v, V_ENTRY, FALL_ACC * dt) : Maths.Toward(v, V_AIR, DRAG * dt);
        (view.Alt, view.Rate) = (Math.Max(Alt - v * dt, 0), -v);
        view.Sky();
        view.ShowToSecondPlayer(along: second, dt);
        view.Streaks(dt, on: true);
        x = Maths.Smooth(x0, crashX, Maths.Share(FlightCore.TOP, RocketFlight.CRUISE_Y, Alt));
        if (rise >= 1) return;

        // The view rises by as much as the pod, so the player doesn't notice.
        float risen = Ease.Smooth(Maths.Share(RISE_FROM, RISE_TO, Alt));
        w.SetLift(seat, w.LiftOf(seat) + (risen - rise) * OverCruise);
        rise = risen;
    }

    void FallSounds()
    {
        fallHeard |= heat > COLD;
        if (!fallHeard) FlightCore.LoopSound(FlightCore.FallOwner(seat), "shuttle_fall", gain: 1, seat);
        FlightCore.LoopSound(this, "shuttle_entry", heat, seat);
        if (plasma.Engulfed) FlightCore.LoopSound(this, "shuttle_burn", gain: 1, seat);
    }

    /// <summary>Shows two sonic booms, without a sound, when the air has slowed the pod.</summary>
    void Booms()
    {
        bool first = booms == 0 && v < BOOM_V && Alt is > 0 and < FlightCore.AIR_END;
        bool echo = booms == 1 && t - boomT > BOOM_GAP;
        if (!first && !echo) return;

        if (first) boomT = t;
        booms++;
        Motes.Emit(new(x, PodY + POD_H / 2), vel: default, life: 0.45f, Color.White.WithAlpha(0.5f), size: 60, Motes.Look.Halo,
            grow: 2.2f, order: order + STREAKS_OVER);
        w.Shake(amp: 5, time: 0.4f, swell: false);
    }
}
