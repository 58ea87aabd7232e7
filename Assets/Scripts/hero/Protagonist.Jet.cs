namespace Tarnwel;

// The flame behind a boosting walker.
public partial class Protagonist
{
    [Unbuilt] void Jet(float dt) { }
}
