namespace Tarnwel;

// Where a pet belongs in this frame: behind its owner, at his walker in the hangar, or on its pedestal.
public abstract partial class Pet
{
    /// <summary>
    /// What a pet does: it follows its owner (Follow), waits in the hangar (Wait), goes to its pedestal (Home), or stays where it
    /// is because the room where it belongs isn't built yet (Park).
    /// </summary>
    enum Errand { Follow, Wait, Home, Park }

    struct Goal
    {
        public Errand Errand;

        /// <summary>The room where the pet belongs; null for the street.</summary>
        public SecretGuests Room;

        /// <summary>Whether the pet is already in the room where it belongs. Otherwise X is the door on its way.</summary>
        public bool InPlace;

        /// <summary>The pet stays Gap pixels behind X, which moves at Speed.</summary>
        public float X, Speed, Gap;

        /// <summary>Whether an energy dome keeps the pet from its owner. X is the dome's edge then.</summary>
        public bool Domed;

        /// <summary>The pet's seat on its pedestal; only set for the errand Home.</summary>
        public Vector2 Perch;

        public readonly bool Home => Errand == Errand.Home;
    }

    /// <summary>
    /// Finds the pet's goal. Returns false when there is none: its owner has no body, or it has neither owner nor pedestal.
    /// </summary>
    bool FindGoal(World w, float dt, out Goal goal)
    {
        goal = default;
        PlayerBody body = null;
        int owner = HallIndex < 0 ? Seat : PetHall.Owner(HallIndex);
        if (owner < 0)
        {
            (goal.Errand, roamX) = (Errand.Home, float.NaN);
            // Without a lab or a pedestal there is nowhere to go: it counts as seated.
            Seated = w.PetLabInside.Alive() is not { } lab || !lab.Pedestal(HallIndex, out goal.Room, out goal.Perch);
            if (Seated) return false;
        }
        else
        {
            Seat = owner;
            body = PetHall.BodyOf(w, owner);
            if (body == null) return false;
            if (PetHall.WaitAt(HallIndex, out goal.Room, out float slotX))
            {
                goal.Errand = Errand.Wait;
                Roam(slotX, dt);
            }
            else (goal.Room, roamX) = (SecretGuests.Where(Seat), float.NaN);
        }
        if (goal.Room is { Placed: false }) (goal.Room, goal.Errand) = (room, Errand.Park);
        goal.InPlace = goal.Room == room;
        PlaceGoal(ref goal, body);
        return true;
    }

    void PlaceGoal(ref Goal goal, PlayerBody body)
    {
        if (!goal.InPlace) goal.X = (room ?? goal.Room).DoorX;
        else if (goal.Home) goal.X = goal.Perch.X + (X >= goal.Perch.X ? JUMP_DX : -JUMP_DX);
        else if (goal.Errand == Errand.Wait) goal.X = roamX;
        else if (goal.Errand == Errand.Park) goal.X = X;
        else if (!CalledOut(body.X) && EnergyDome.Blocks(body.X, X, Front, out float edge)) (goal.X, goal.Domed) = (edge, true);
        else (goal.X, goal.Speed, goal.Gap) = (body.X, body.Vx, KeepGap);
    }

    /// <summary>Whether the pet leaves the dome that covers it by following its owner, who has gone away outside.</summary>
    bool CalledOut(float ownerX) => Math.Abs(ownerX - X) > FollowGap && EnergyDome.LeadsOut(ownerX, X, Front);

    /// <summary>
    /// Returns the speed that keeps the pet a gap behind tx, which moves at tvx; exactly 0 once it is there. Where a wall is in
    /// the way, the pet keeps to the wall.
    /// </summary>
    float FollowSpeed(World w, float tx, float tvx, float gap)
    {
        const float CREEP = 0.01f;
        // The side on which the pet stays: behind a target that moves, else where it is.
        int side = Math.Abs(tvx) > STILL ? -Maths.Side(tvx) : X < tx ? -1 : 1;
        float d = NearestReachable(w, tx + side * gap) - X, far = Math.Abs(d);
        if (Math.Abs(tvx) < STILL && far <= ARRIVE) return 0;
        // It keeps pace with a target, unless that comes towards it from farther off than the gap.
        float along = Maths.Side(tvx) == Maths.Side(d) || far < gap ? tvx : 0;
        float speed = Math.Clamp(along + Maths.Side(d) * Brake(far), -RunSpeed, RunSpeed);
        return Math.Abs(speed) < CREEP ? Maths.Side(d) * CREEP : speed;
    }

    /// <summary>Returns the highest speed from which a pet can still stop within a distance in pixels.</summary>
    static float Brake(float dist) => MathF.Sqrt(Math.Max(dist - ARRIVE, 0) * 2 * Cfg.accel);
}
