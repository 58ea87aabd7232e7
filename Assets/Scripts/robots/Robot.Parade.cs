namespace Tarnwel;

// How it shows its work on a stand, or is led like a puppet.
public partial class Robot
{
    public enum ParadeAct { None, Work, Fire, Beam, Mend }

    [Unbuilt] public void Parade(ParadeAct act, int step, float home) { }

    /// <summary>The next piece of its work, for a few seconds.</summary>
    [Unbuilt] public void ShowAction() { }
    [Unbuilt] public void ShowBeam(Vector2 aim) { }

    /// <summary>Walks on the spot; whoever leads it moves it.</summary>
    [Unbuilt] public void PuppetWalk(float dt, float speed, float dir) { }
    [Unbuilt] public void PuppetIdle(float dir) { }
}
