using static Tarnwel.OozeCrustKit;

namespace Tarnwel;

// Under fire. Each rocket of the titan's mortar books two plates before it flies, so that a salvo strips the crust bit by bit.
public sealed partial class SaltOozeOut
{
    /// <summary>The plates that a rocket in flight will take.</summary>
    /// <param name="At">Where the rocket will land.</param>
    /// <param name="A">Number of the first plate; −1 for none.</param>
    /// <param name="B">Number of the second plate; −1 for none.</param>
    /// <param name="T">World time of the booking.</param>
    readonly record struct Booking(Vector2 At, int A, int B, float T);

    /// <summary>Seconds that a booking lasts.</summary>
    const float CLAIM_LIFE = 4;

    /// <summary>Pixels beside the ooze at which a rocket may be aimed and still counts as meant for it.</summary>
    const float CLAIM_REACH = 40;

    /// <summary>Pixels from the booked place at which a rocket may land.</summary>
    const float BOOKED_REACH = 6;

    /// <summary>Pixels by which rockets scatter around a wound.</summary>
    const float SCATTER = 8;

    /// <summary>Pixels within which a stray blast finds a plate.</summary>
    const float KNOCK_REACH = 20;

    /// <summary>Drops that splash out of a wound, and where a bullet hits bare flesh.</summary>
    const int SPLASH = 12, SHOT_SPLASH = 3;

    /// <summary>Chips that three whole plates would give. A hit takes two at most.</summary>
    const int SHARDS = 40;

    /// <summary>Chips that fly off where a bullet hits the crust, and where a small rocket does.</summary>
    const int SHOT_CHIPS = 2, ROCKET_CHIPS = 8;

    /// <summary>Hits per second that show while a laser shines on the ooze; it hits in every frame.</summary>
    const float LASER_FX = 9;

    static readonly Vector2 CHIP_FALL = new(0, -170), JUICE_FALL = new(0, -230);

    /// <summary>The bookings of rockets in flight, the oldest first.</summary>
    readonly List<Booking> claims = [];

    /// <summary>Books plates for a rocket, and chooses where it lands; false if it is aimed at something else.</summary>
    public bool Claim(Vector2 target, out Vector2 at)
    {
        at = target;
        if (!Standing || target.X < restLo - CLAIM_REACH || target.X > restHi + CLAIM_REACH) return false;
        float now = WorldTime.Now;
        while (claims.Count > 0 && now - claims[0].T > CLAIM_LIFE) claims.RemoveAt(0);
        // A bare ooze answers the titan with a blow of fog.
        Exhale(now);

        int first = FreeCell(besides: -1), second = FreeCell(besides: first);
        if (first >= 0) at = Rest(SEEDS[first]);
        else if (Bare() || claims.Count == 0)
        {
            var wound = SLOTS[Dice.Range(0, HOLES_MAX)];
            at = Rest(wound + new Vector2(Dice.Range(-SCATTER, SCATTER), Dice.Range(-SCATTER, SCATTER)));
        }
        // All plates that are left are booked, so the rocket follows the last one.
        else at = claims[^1].At;
        claims.Add(new(at, first, second, now));
        return true;
    }

    /// <summary>Returns the next plate that no rocket has booked; −1 if there is none.</summary>
    int FreeCell(int besides)
    {
        foreach (int cell in ORDER)
            if (cell != besides && Level(cell) > THIN && !Claimed(cell)) return cell;
        return -1;
    }

    bool Claimed(int cell)
    {
        foreach (var claim in claims)
            if (claim.A == cell || claim.B == cell) return true;
        return false;
    }

    /// <summary>Lets a blast knock off plates or wound bare flesh; returns whether it did either.</summary>
    /// <param name="flesh">True for bare flesh: only then does the blast cost the boss hit points.</param>
    public bool Blast(Vector2 at, out bool flesh)
    {
        flesh = false;
        if (!Started || Killed) return false;
        var booking = Redeem(at);
        if (booking == null && !RestSolid(at)) return false;
        if (flesh = Bare()) Wound(at, WorldTime.Now);
        else if (booking is { A: >= 0 } booked) Knock(at, WorldTime.Now, booked.A, booked.B);
        else if (PlateNear(at) is >= 0 and var cell) Knock(at, WorldTime.Now, cell, second: -1);
        else return false;
        return true;
    }

    /// <summary>Takes the booking of the rocket that lands here off the list.</summary>
    Booking? Redeem(Vector2 at)
    {
        var (best, least) = (-1, BOOKED_REACH * BOOKED_REACH);
        for (int i = 0; i < claims.Count; i++)
        {
            float far = Vector2.DistanceSquared(claims[i].At, at);
            if (far <= least) (best, least) = (i, far);
        }
        if (best < 0) return null;
        var booking = claims[best];
        claims.RemoveAt(best);
        return booking;
    }

    /// <summary>Returns the number of the plate that a stray blast knocks off; −1 if there is none near.</summary>
    int PlateNear(Vector2 at)
    {
        var (best, least) = (-1, KNOCK_REACH * KNOCK_REACH);
        for (int i = 0; i < CELLS; i++)
        {
            if (Level(i) <= THIN) continue;
            float far = Vector2.DistanceSquared(Rest(SEEDS[i]), at);
            if (far < least) (best, least) = (i, far);
        }
        return best;
    }

    /// <summary>Knocks off two plates, or one if the second is −1.</summary>
    void Knock(Vector2 at, float now, int first, int second)
    {
        int chips = Maths.RoundInt((KnockOff(first, now) + KnockOff(second, now)) / 3 * SHARDS);
        Sfx.At("salt_crust_knock", Voice);
        (lastHit, hitAt) = (now, at);
        for (int i = 0; i < chips; i++) Chip(at, pace: Vary(40, 130), life: Vary(1.3f, 1.8f), size: i % 3 == 0 ? 2 : 1);
    }

    /// <summary>Shows that a rocket or a cannon's bolt hits bare flesh.</summary>
    void Wound(Vector2 at, float now)
    {
        Sfx.At("salt_ooze_wound", Voice);
        (lastHit, hitAt) = (now, at);
        Flinch(ToDen(at), now);
        Splash(at, SPLASH);
    }

    /// <summary>Shows a hit by a besieger. Whether that hurts is the den's matter.</summary>
    public void Shot(Vector2 at, bool rocket, bool laser)
    {
        if (!Started || Killed || laser && !SharedRandom.Chance(LASER_FX * Time.Delta)) return;
        if (!Bare())
            for (int i = 0; i < (rocket ? ROCKET_CHIPS : SHOT_CHIPS); i++)
                Chip(at, pace: Vary(30, 90), life: Vary(0.6f, 1.1f), size: 1);
        else if (rocket) Wound(at, WorldTime.Now);
        else
        {
            (lastHit, hitAt) = (WorldTime.Now, at);
            Splash(at, SHOT_SPLASH);
        }
    }

    void Chip(Vector2 at, float pace, float life, int size) =>
        Motes.Emit(at, Maths.Direction(Vary(0.15f, 3)) * pace, life, SharedRandom.Pick(SaltTones.CHIP), size,
            accel: CHIP_FALL, order: sr.Order + 1, floor: 0);

    void Splash(Vector2 at, int drops)
    {
        for (int i = 0; i < drops; i++)
            Motes.Emit(at, Maths.Direction(Vary(0.3f, 2.9f)) * Vary(40, 95) * new Vector2(rock.Side, 1), life: Vary(1.6f, 2.6f),
                SharedRandom.Pick(SaltTones.JUICE), size: i % 4 == 0 ? 2 : 1, accel: JUICE_FALL, order: sr.Order + 1, floor: 0);
    }
}
