// The window library has types of the same names; in this project the engine's are meant.
global using Color = Fernreach.Engine.Geometry.Color;
global using Font = Fernreach.Widgets.Text.Font;
global using Mesh = Fernreach.Engine.Rendering.Meshes.Mesh;
