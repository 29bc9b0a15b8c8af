/*
 * Compiles the scene shader for one combination of features and sets its inputs. The constructor
 * turns the flags into preprocessor symbols placed before both sources, then looks up where each
 * Uniform lies. Use must come before Set, which writes to the program in use. Single vectors are
 * remembered, so that setting the same value again costs no call to the driver.
 */
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>What a shader program does. Each is compiled in only where needed, since a software renderer pays for every instruction.</summary>
[Flags]
internal enum ShaderFeatures
{
    None = 0,
    Textured = 1,
    Masked = 2,
    Grey = 4,
    World = 8,
    Skinned = 16,
    Toon = 32,
    Outline = 64,
    Additive = 128,

    /// <summary>Fog that thickens exponentially.</summary>
    Misty = 256,
}

/// <summary>The inputs of the shaders, under the names they have there.</summary>
internal enum Uniform
{
    /// <summary>
    /// These numbers index the arrays in ShaderVariant, so they must start at zero without gaps,
    /// and each name must match the shader's spelling exactly.
    /// </summary>
    ViewProjection,
    Placement,
    Tint,
    UvTransform,
    ToLight,
    LightColor,
    FogShape,
    FogColor,
    Ink,
    MaskBox,
    MaskEdge,
}

/// <summary>The scene shader compiled for one set of features.</summary>
internal sealed unsafe class ShaderVariant : IDisposable
{
    private readonly Raylib_cs.Shader _shader;
    private readonly int[] _locations;
    private readonly Vector4[] _values;

    public ShaderVariant(ShaderFeatures features)
    {
        // Textured with Masked gives the lines "#define TEXTURED" and "#define MASKED"; None has
        // no bit and gives nothing. Renaming a flag changes the symbol that the shader must test.
        var defines = Enum.GetValues<ShaderFeatures>()
            .Where(feature => (features & feature) != 0)
            .Select(feature => $"#define {feature.ToString().ToUpperInvariant()}\n");
        string header = "#version 330\n" + string.Concat(defines);
        _shader = Raylib.LoadShaderFromMemory(header + Source("Scene.vert"), header + Source("Scene.frag"));
        // On failure raylib may hand back its default shader instead of zero, so both are checked.
        if (_shader.Id == 0 || _shader.Id == Rlgl.GetShaderIdDefault())
            throw new DisplayException($"The graphics driver cannot compile the game's shaders ({features}).");
        _locations = [.. Enum.GetNames<Uniform>().Select(name => Raylib.GetShaderLocation(_shader, name))];
        // Starts at zero, as uniforms do in a freshly linked program, so skipping a first zero is
        // correct.
        _values = new Vector4[_locations.Length];
    }

    public void Use() => Rlgl.EnableShader(_shader.Id);

    public void Set(Uniform uniform, Color color) => Set(uniform, color.ToVector4());

    public void Set(Uniform uniform, Vector4 value)
    {
        if (_values[(int)uniform] == value)
            return;
        _values[(int)uniform] = value;
        Set(uniform, new ReadOnlySpan<Vector4>(in value));
    }

    /// <summary>
    /// Does not touch the remembered values, so a uniform set through here should not also be set
    /// as a single vector.
    /// </summary>
    public void Set(Uniform uniform, ReadOnlySpan<Vector4> values)
    {
        // The location is -1 for an input that this variant does not use, and nothing is sent.
        if (_locations[(int)uniform] is >= 0 and var location)
        {
            fixed (Vector4* first = values)
                Rlgl.SetUniform(location, first, (int)ShaderUniformDataType.Vec4, values.Length);
        }
    }

    /// <summary>
    /// System.Numerics keeps translation in the last row and raylib in the last column, hence the
    /// transpose.
    /// </summary>
    public void Set(Uniform uniform, in Matrix4x4 matrix) =>
        Rlgl.SetUniformMatrix(_locations[(int)uniform], Matrix4x4.Transpose(matrix));

    public void Dispose() => Raylib.UnloadShader(_shader);

    private static string Source(string name)
    {
        // The sources are embedded resources under exactly these names; a missing one makes the
        // reader's constructor throw.
        using var reader = new StreamReader(typeof(ShaderVariant).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd();
    }
}
