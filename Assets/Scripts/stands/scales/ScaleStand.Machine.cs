namespace Tarnwel;

public sealed partial class ScaleStand
{
    public sealed partial class Machine
    {
        public SceneObject Root;
        public float Vx;
        public int Facing = 1;

        public float X => Root.Position.X;
    }
}
