using System.Reflection;
using System.Reflection.Emit;
using Tarnwel;

namespace Game.Tests;

/// <summary>
/// A class computes its statics from top to bottom, and file by file if it lies in several. A static that needs a later one
/// finds 0, null or a clear colour there, and nothing says so.
/// </summary>
public class StaticOrderTests
{
    static readonly Assembly[] PROGRAM = [typeof(World).Assembly, typeof(App).Assembly];

    [Fact]
    public void NoStaticIsComputedBeforeWhatItNeeds() =>
        Assert.Empty(PROGRAM.SelectMany(code => code.GetTypes()).Where(HasStart).SelectMany(type => new Start(type).Early()));

    static bool HasStart(Type type) => type.TypeInitializer != null && !type.ContainsGenericParameters;

    /// <summary>
    /// Follows a class's start through all that it calls, as if every branch were taken. Delegates that are only made (Ldftn)
    /// count as never called.
    /// </summary>
    sealed class Start(Type type)
    {
        readonly HashSet<MemberInfo> unset =
        [
            .. CompiledCode.UsedMembers(type.TypeInitializer!)
                .Where(use => use.Code == OpCodes.Stsfld).Select(use => use.Target),
        ];
        readonly HashSet<MethodBase> seen = [];
        readonly List<string> early = [];

        public List<string> Early()
        {
            Follow(type.TypeInitializer!, "");
            return early;
        }

        void Follow(MethodBase method, string path)
        {
            if (!seen.Add(method)) return;
            foreach (var (code, target) in CompiledCode.UsedMembers(method))
            {
                if (!PROGRAM.Contains(target.Module.Assembly) || code == OpCodes.Ldftn) continue;
                string further = $"{path} by {target.DeclaringType!.Name}.{target.Name}";
                // Using another class's static, or making one of its objects, runs that class's static constructor first.
                bool starts = target is FieldInfo { IsStatic: true } or MethodBase { IsStatic: true } or ConstructorInfo;
                if (starts && HasStart(target.DeclaringType)) Follow(target.DeclaringType.TypeInitializer!, further);
                if (code == OpCodes.Stsfld) unset.Remove(target);
                else if (unset.Contains(target)) early.Add($"{type.Name}.{target.Name} is read too early{path}");
                else if (target is MethodBase called) Follow(called, further);
            }
        }
    }
}
