using static Tarnwel.PetFlameData;

namespace Tarnwel;

// Two nozzles carry the pet. The rear one pushes harder when it speeds up, the front one when it brakes or fires.
public sealed partial class PetFlame
{
    /// <summary>
    /// A nozzle's thrust at rest, what each pixel per second squared adds to it, and its least and greatest value.
    /// </summary>
    const float THRUST = 0.62f, THRUST_PER_ACC = 0.006f, THRUST_MIN = 0.52f, THRUST_MAX = 0.95f;

    /// <summary>The front nozzle's extra thrust during a shot, and its change per second.</summary>
    const float RECOIL = 0.12f, RECOIL_RATE = 0.6f;

    /// <summary>Rate per second at which a nozzle's thrust approaches the one that it needs.</summary>
    const float SPOOL = 5;

    /// <summary>Pixels: a nozzle's width, and the room that the jets' flames have below the pet.</summary>
    const float NOZZLE_WIDTH = 3, JET_ROOM = 40;

    /// <summary>Shortest and longest flame of a nozzle, and its thinnest and densest, as multiples of the mean.</summary>
    const float SHORTEST = 0.5f, LONGEST = 1.7f, THINNEST = 0.6f, DENSEST = 1.5f;

    DroneJet jets;

    /// <summary>Thrust of the rear and of the front nozzle, 1 at full power, and what a shot adds to the front one's.</summary>
    float rearT = THRUST, frontT = THRUST, recoil;

    void MakeJets()
    {
        jets = DroneJet.Create(Object, Band, seed: (int)X % 97 + 71, new()
        {
            Speed = 0.11f, Rate = 0.12f, Core = 0.2f, CoreWidth = 0.14f, PuffSize = 0.2f, Sparks = 0.2f, Light = 0.3f,
            Shake = 0, Smoke = 0, Burst = 0, Haze = 0,
        });
        (jets.FreeBelow, jets.Ride) = (JET_ROOM, 1);
    }

    void Levitate(float dt)
    {
        if (dt <= 0) return;
        drift.Step(dt, vx, HoverV);
        recoil = Maths.Toward(recoil, firing ? RECOIL : 0, RECOIL_RATE * dt);
        float level = THRUST + THRUST_PER_ACC * (drift.AccY + drift.MoveAy);
        float lean = THRUST_PER_ACC * face * (drift.AccX + drift.MoveAx), follow = Ease.Approach(SPOOL * dt);
        rearT = Maths.Lerp(rearT, Math.Clamp(level + lean, THRUST_MIN, THRUST_MAX), follow);
        frontT = Maths.Lerp(frontT, Math.Clamp(level - lean + recoil, THRUST_MIN, THRUST_MAX), follow);
    }

    void RunJets(float dt)
    {
        // The flames can't fade. They go out and come back when the pet is half faded.
        jets.Object.Active = Visible;
        if (!Visible) return;
        var body = Drawn;
        float rear = body.X + JETS[0].X * face, front = body.X + JETS[1].X * face, mean = (rearT + frontT) / 2;
        jets.Nozzles(Math.Min(rear, front), Math.Max(rear, front), body.Y + JETS[0].Y, NOZZLE_WIDTH);
        Throttle(face > 0 ? 0 : 1, rearT / mean);
        Throttle(face > 0 ? 1 : 0, frontT / mean);
        jets.Power = mean;
        jets.Tick(dt);
        Sfx.Hold(this, "pet_flame_hover", X, gain: Maths.Clamp01((mean - THRUST) * 2 + 0.5f), y: body.Y);
    }

    /// <param name="nozzle">0 for the left one, 1 for the right one.</param>
    /// <param name="share">The nozzle's thrust as a multiple of the mean of both.</param>
    void Throttle(int nozzle, float share)
    {
        jets.NozLength[nozzle] = Math.Clamp(share, SHORTEST, LONGEST);
        jets.NozRate[nozzle] = Math.Clamp(share, THINNEST, DENSEST);
    }
}
