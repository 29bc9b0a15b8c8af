using System.Diagnostics;
using Raylib_cs;
using Mesh = Raylib_cs.Mesh;

namespace Fernreach.Harness.Benchmarks;

/// <summary>What the window library does with nothing of ours on top: the yardstick of the ratios.</summary>
public static class BareLibrary
{
    private const int Frames = 15;

    public static void ShowWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(1280, 720, "Bare");
        Raylib.BeginDrawing();
        Raylib.EndDrawing();
    }

    /// <summary>The time that the window takes to draw the scene as it stands, against the bare library's.</summary>
    internal static double DrawRatio(GameWindow window)
    {
        double ours = MedianMs(window.Draw);
        var (mesh, viewProjection) = Merge(window.Frame);
        var material = Raylib.LoadMaterialDefault();

        // Undoes what the game's own drawing leaves behind. Its meshes wind clockwise, so the front is what is culled.
        Rlgl.DisableScissorTest();
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        Rlgl.EnableDepthMask();
        Rlgl.SetCullFace(0);

        double bare = MedianMs(() =>
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.SkyBlue);
            var flat = Rlgl.GetMatrixProjection();
            Rlgl.SetMatrixProjection(Matrix4x4.Transpose(viewProjection));
            Rlgl.EnableDepthTest();
            Rlgl.EnableBackfaceCulling();
            Raylib.DrawMesh(mesh, material, Matrix4x4.Identity);
            Rlgl.DisableDepthTest();
            Rlgl.SetMatrixProjection(flat);
            Rlgl.DisableBackfaceCulling();
            Raylib.DrawRectangle(0, 0, Screen.Width, Screen.Height, new Raylib_cs.Color(0, 0, 0, 40));
            Raylib.EndDrawing();
        });
        Raylib.UnloadMesh(mesh);
        return ours / bare;
    }

    /// <summary>The triangles of a frame's meshes, without their outlines, where they stand in the world.</summary>
    private static (Mesh Mesh, Matrix4x4 ViewProjection) Merge(DrawList frame)
    {
        List<Vector3> places = [];
        List<int> indices = [];
        var (view, viewProjection) = (0, Matrix4x4.Identity);
        foreach (var command in frame.Commands)
        {
            if (command.Kind == DrawKind.View)
                view = command.First;
            if (command.Mesh is not { } source)
                continue;
            viewProjection = frame.Views[view].ViewProjection;
            var bones = frame.Matrices.Slice(command.First, command.Count);
            indices.AddRange(source.Indices.Select(index => places.Count + index));
            foreach (var vertex in source.Vertices)
                places.Add(Vector3.Transform(vertex.Position, bones[Math.Min(vertex.Bone, bones.Length - 1)]));
        }

        // The library's indices have sixteen bits, so a larger mesh must spell out every corner.
        bool isIndexed = places.Count <= ushort.MaxValue;
        Vector3[] corners = isIndexed ? [.. places] : [.. indices.Select(index => places[index])];
        var mesh = new Mesh(corners.Length, indices.Count / 3);
        mesh.AllocVertices();
        corners.CopyTo(mesh.VerticesAs<Vector3>());
        if (isIndexed)
        {
            mesh.AllocIndices();
            indices.ConvertAll(index => (ushort)index).CopyTo(mesh.IndicesAs<ushort>());
        }
        Raylib.UploadMesh(ref mesh, false);
        return (mesh, viewProjection);
    }

    private static double MedianMs(Action draw)
    {
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            draw();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times.Order().ElementAt(Frames / 2);
    }
}
