namespace Tarnwel.Engine;

/// <summary>What a camera sees and how it gets into the picture, as of the moment it draws.</summary>
readonly struct Sight
{
    public readonly double EyeX, EyeY;
    public readonly float EyeZ;
    public readonly WorldBox Box;
    public readonly View View;
    readonly float near, far;
    readonly int mask;

    /// <summary>The size is that of the target in pixels.</summary>
    public Sight(Camera camera, int width, int height)
    {
        ref readonly var at = ref camera.Object.World;
        (EyeX, EyeY, EyeZ) = (at.X, at.Y, at.Z);
        (near, far, mask) = (camera.Near, camera.Far, camera.Mask);
        var (right, up) = camera.Axes();
        float halfH = camera.HalfHeight, halfW = halfH * camera.Aspect;
        double reachX = Math.Abs(halfW * right.X) + Math.Abs(halfH * up.X), reachY = Math.Abs(halfW * right.Y) + Math.Abs(halfH * up.Y);
        Box = new(EyeX - reachX, EyeY - reachY, EyeX + reachX, EyeY + reachY);
        View = new()
        {
            // Depth only sorts; in the picture everything lies in one plane.
            Matrix = new(right.X / halfW, up.X / halfH, 0, 0, right.Y / halfW, up.Y / halfH, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1),
            Eye = new((float)EyeX, (float)EyeY, EyeZ, halfH),
            Size = new(width, height, 1f / width, 1f / height),
        };
    }

    public bool SeesLayer(int layer) => (mask >> layer & 1) != 0;

    public bool Sees(Renderer thing)
    {
        if (!SeesLayer(thing.Object.Layer) || !thing.Drawable || !thing.Box.Overlaps(Box)) return false;
        float away = thing.Object.World.Z - EyeZ;
        return away >= near && away <= far;
    }

    /// <summary>From local units to places relative to the eye.</summary>
    public Matrix4x4 PlaceOf(SceneObject thing)
    {
        ref readonly var at = ref thing.World;
        var place = at.Matrix;
        (place.M41, place.M42, place.M43) = ((float)(at.X - EyeX), (float)(at.Y - EyeY), at.Z - EyeZ);
        return place;
    }
}
