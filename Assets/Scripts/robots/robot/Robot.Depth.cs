namespace Tarnwel;

// Gunners stand in a crowd. Those behind others are shown darker, so that one can count them and their weapons.
public partial class Robot
{
    /// <summary>Pixels between two gunners below which they cover each other.</summary>
    const float COVERS = 28;

    /// <summary>Share of its brightness that a gunner loses for each row in front of it.</summary>
    const float ROW_DIM = 0.2f;

    /// <summary>The last row; whoever stands farther back isn't shown any darker.</summary>
    const int ROWS_BEHIND = 2;

    /// <summary>Change of brightness per second; it is slow, so that gunners don't flicker as they pass each other.</summary>
    const float DIM_PACE = 0.8f;

    /// <summary>The row in which the gunner stands, counted from 0 at the front.</summary>
    int row;

    /// <summary>Brightness with which the robot is shown, 0 to 1.</summary>
    float shade = 1;

    void DimBehindOthers(float dt, World w)
    {
        row = 0;
        if (Job == Role.Gunner)
            foreach (var r in w.Robots)
                if (r.Band > Band && r.Job == Role.Gunner && Math.Abs(r.X - X) < COVERS && r.Lives())
                    row = Math.Max(row, Math.Min(r.row + 1, ROWS_BEHIND));
        float before = shade;
        shade = Maths.Toward(shade, 1 - row * ROW_DIM, DIM_PACE * dt);
        if (before < 1 || shade < 1) rig.Tint(new(shade, shade, shade));
    }
}
