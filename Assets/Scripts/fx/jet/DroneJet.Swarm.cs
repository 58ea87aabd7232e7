namespace Tarnwel;

public partial class DroneJet
{
    /// <summary>Tiny flames of many small drones, drawn together.</summary>
    public sealed partial class Swarm
    {
        [Unbuilt] public static Swarm Create(SceneObject parent, int order) => null;

        /// <summary>One flame for this frame; always in the same order.</summary>
        [Unbuilt] public void Nozzle(Vector2 at, Vector2 carry, float thrust, float seed) { }
        [Unbuilt] public void Tick(float dt, float length, float drift) { }
        [Unbuilt] public void Destroy() { }
    }
}
