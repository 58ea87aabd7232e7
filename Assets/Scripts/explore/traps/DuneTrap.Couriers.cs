namespace Tarnwel;

// What the couriers need to carry the pet home. IPetTrap tells what each member means.
public sealed partial class DuneTrap
{
    public Vector2 PetAt => new(X, 0);
    public bool Ready => Free && !Taken && petT * JOY_FPS >= joy.Length;
    public bool Taken { get; private set; }
    public bool Home { get; private set; }

    public Sprite PetHanging => Tex.Pick(idle, 0);
    public Vector2 HookL => Kind.HookL - new Vector2(0, PetSole);
    public Vector2 HookR => Kind.HookR - new Vector2(0, PetSole);
    public float PetShift => Kind.Shift;
    public float PetSole { get; private set; }

    public void TakePet() => (Taken, Spr.Enabled) = (true, false);

    public void Deliver()
    {
        Home = true;
        PetHall.Deliver(Kind.Key);
    }
}
