namespace Tarnwel;

// Up lets the hero into a machine, Down lets him out. The colossus takes its riders in by itself, with its lift.
public sealed partial class ScaleStand
{
    /// <summary>Seconds in which the view widens or narrows.</summary>
    const float ZOOM_TIME = 1.4f;

    /// <summary>
    /// The view's present change. fromZ, toZ: how far the view is zoomed out at its beginning and end; 2 shows twice as much in
    /// each direction. fromH, toH: height in pixels of the body in the view, likewise.
    /// </summary>
    float fromZ = 1, toZ = 1, fromH = HERO_H, toH = HERO_H;

    /// <summary>Progress of the view's present change, from 0 to 1.</summary>
    float moveT = 1;

    void Board()
    {
        // Windows that pause the game use the same keys.
        if (Halt.WorldPaused) return;
        if (Aboard == null)
        {
            bool asks = w.hero is { Steered: true, Aboard: false } && GameInput.Pressed(GameInput.Command.Up, firm: true);
            if (asks && NearMachine(w.hero.X) is { } near && !near.Colossus.Lives()) Enter(near);
        }
        else if (GameInput.Pressed(GameInput.Command.Down, firm: true)) Unboard();

        foreach (var machine in machines)
        {
            if (machine.Colossus is not { Seated: true } colossus) continue;
            colossus.Seated = false;
            Enter(machine);
        }
    }

    Machine NearMachine(float x)
    {
        Machine best = null;
        foreach (var machine in machines)
        {
            float far = Math.Abs(x - machine.X);
            if (far <= machine.Half && (best == null || far < Math.Abs(x - best.X))) best = machine;
        }
        return best;
    }

    void Enter(Machine machine)
    {
        if (machine.Colossus.Lives())
        {
            foreach (var seat in Seat.All)
                if (seat.Hero.Lives()) seat.Hero.EnterMachine(hidden: true);
        }
        else w.hero.EnterMachine(hidden: false);
        Aboard = machine;
        ChangeView(machine.Zoom, machine.Height);
    }

    void Unboard()
    {
        Aboard.Vx = 0;
        if (Aboard.Colossus.Lives())
        {
            foreach (var seat in Seat.All) Aboard.Colossus.Disembark(seat.Hero);
        }
        else w.hero.LeaveMachine(Aboard.X);
        Aboard = null;
        ChangeView(1, HERO_H);
    }

    /// <summary>For developers' tools: if a hero rides in a machine, puts all who ride in it on the ground at once.</summary>
    public static void CheatLeave(Protagonist hero)
    {
        if (!Rides(hero)) return;
        foreach (var seat in Seat.All)
            if (Rides(seat.Hero)) seat.Hero.LeaveMachine(Aboard.X);
        Aboard.Colossus.Alive()?.Disarm();
        Aboard = null;
        ZoomCore.ClearManual();
        (I.moveT, frameH) = (1, HERO_H);
    }

    /// <summary>Begins to change the view, to a zoom and to the height in pixels of the body in it.</summary>
    void ChangeView(float zoom, float height) => (fromZ, toZ, fromH, toH, moveT) = (ZoomCore.Base, zoom, frameH, height, 0);

    void EaseView(float dt)
    {
        if (moveT >= 1)
        {
            // When somebody has edited the machine's zoom in the settings, the view glides to the new one.
            if (Aboard == null || Math.Abs(toZ - Aboard.Zoom) <= 0.001f) return;
            ChangeView(Aboard.Zoom, frameH);
        }
        moveT = Math.Min(1, moveT + dt / ZOOM_TIME);
        float k = Ease.Smoother(moveT);
        ZoomCore.SetManual(Maths.LerpUnclamped(fromZ, toZ, k));
        frameH = Maths.LerpUnclamped(fromH, toH, k);
    }
}
