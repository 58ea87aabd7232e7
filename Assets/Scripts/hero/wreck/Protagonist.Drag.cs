namespace Tarnwel;

// How developers cross the map quickly: by key, or by dragging the walker with the mouse.
public partial class Protagonist
{
    /// <summary>Where a walker can be grabbed, in pixels: half the width, and the lowest and highest place.</summary>
    const float GRAB_W = 22, GRAB_LOW = -6, GRAB_H = 60;

    /// <summary>Pixels between the walker and the pointer within which the walker stands still.</summary>
    const float DRAG_DEAD = 10;

    /// <summary>Pixels after which the next speed begins.</summary>
    const float DRAG_STEP = 100;

    /// <summary>Pixels from the edge of the view within which the greatest speed begins.</summary>
    const float DRAG_EDGE = 40;

    /// <summary>Whether the player drags the walker with the mouse, and whether he did in the last frame.</summary>
    public bool dragging;
    bool wasDragging;

    /// <summary>Step of the dragging speed, from −4 (left) to 4 (right).</summary>
    public int DragGear;

    /// <summary>World x to which a dragged walker runs: the pointer's, or the walker's own while it stands still.</summary>
    float dragTo;

    bool IsFirstPlayers => Ctl == GameInput.First;

    /// <summary>Lets the walker sprint if the first player asks for it. Returns whether it does.</summary>
    bool Sprint(float dt, World world)
    {
        int way = IsFirstPlayers ? GameInput.Sprint : 0;
        if (way == 0) return false;
        Rush(dt, way, SprintSpeed, Wade(world.HoldX(X + dt * way * SprintSpeed)));
        return true;
    }

    /// <summary>Moves the walker towards the pointer that drags it. Returns false if none does, or if that is close.</summary>
    bool FollowPointer(float dt, World world)
    {
        float speed = DragSpeed(world);
        if (speed == 0) return false;
        Rush(dt, MathF.Sign(speed), Math.Abs(speed), Wade(world.HoldX(Maths.Toward(X, dragTo, dt * Math.Abs(speed)))));
        return true;
    }

    void Rush(float dt, int way, float speed, float to)
    {
        Vx = 0;
        Facing = rig.Facing = way;
        X = to;
        BeamOff();
        sand.Reset();
        PlaceOnGround();
        rig.Walk(dt, StepFps(speed));
        EndUnsteered(dt, mayBoost: true);
    }

    /// <summary>Updates whether the walker is dragged, and returns its pixels per second: below 0 to the left, 0 to stand still.</summary>
    float DragSpeed(World world)
    {
        dragTo = X;
        DragGear = 0;
        var mouse = GameInput.AnyMouse;
        var eye = world.ViewCamera(0);
        if (!Cheats.FastMove || GameInput.Feeding || GameInput.Blocked || Cheats.Tape || Cheats.Move || mouse == null ||
            !eye.Lives() || GameInput.PointerOnHotspot || !IsFirstPlayers) return 0;

        var pointer = GameInput.MouseWorld(eye);
        dragging = mouse.Left.Down ? !GameInput.OverUi && InGrabBox(pointer) : mouse.Left.Held && wasDragging;
        if (!dragging || Math.Abs(pointer.X - X) < DRAG_DEAD) return 0;

        dragTo = pointer.X;
        int side = pointer.X < X ? -1 : 1, gear = GearFor(pointer.X, side, eye);
        DragGear = side * gear;
        var game = GameConfig.I.game;
        return side * gear switch { 1 => game.dragNear, 2 => game.dragFar, 3 => game.dragRush, _ => game.dragWarp };
    }

    bool InGrabBox(Vector2 pointer) => Math.Abs(pointer.X - X) <= GRAB_W && pointer.Y is >= GRAB_LOW and <= GRAB_H;

    int GearFor(float to, int side, Camera eye)
    {
        float far = Math.Abs(to - X);
        if (far <= DRAG_STEP) return 1;
        if (far <= 2 * DRAG_STEP) return 2;
        return side * (to - eye.Object.Position.X) >= eye.HalfWidth - DRAG_EDGE ? 4 : 3;
    }
}
