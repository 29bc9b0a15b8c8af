/*
 * Of walks the expression tree of a condition and returns its SQL, while the values that the text
 * refers to gather in Values. At each node RowFinder picks the way: a part without a row is
 * evaluated at once and bound by Parameter, the rest is translated piece by piece. Placeholders
 * are numbered by Values, so one instance serves one statement. Schema uses only the static
 * Column, for its index expressions.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Reflection;
using System.Text.Json;

namespace Fernreach.Server.Storage;

/// <summary>Turns the conditions of one query into SQL. Whatever does not depend on the row becomes a parameter.</summary>
internal sealed class RowSql
{
    /// <summary>
    /// IS and IS NOT treat null as a value; with = a comparison with null would yield NULL and
    /// match no row.
    /// </summary>
    private static readonly Dictionary<ExpressionType, string> Operators = new()
    {
        [ExpressionType.Equal] = "IS",
        [ExpressionType.NotEqual] = "IS NOT",
        [ExpressionType.LessThan] = "<",
        [ExpressionType.LessThanOrEqual] = "<=",
        [ExpressionType.GreaterThan] = ">",
        [ExpressionType.GreaterThanOrEqual] = ">=",
        [ExpressionType.AndAlso] = "AND",
        [ExpressionType.OrElse] = "OR",
    };

    public List<object?> Values { get; } = [];

    /// <summary>A property as both queries and indexes name it; SQLite uses an index only if the two texts agree.</summary>
    public static string Column(Type row, string path)
    {
        if (path == nameof(SavedRow.Id))
            return "id";
        // Each name is looked up in the type of the one before it. A misspelt or getter-only link,
        // such as Value of a nullable, throws here instead of becoming a path that finds only
        // NULL.
        var type = path.Split('.')
            .Aggregate(row, (owner, name) =>
                owner.GetProperty(name) is { CanWrite: true } property
                    ? property.PropertyType
                    : throw new NotSupportedException($"{row.Name}.{path} is not a stored value.")
            );
        return Comparable($"json ->> '$.{path}'", type);
    }

    /// <summary>
    /// The first arm must stay first, as the later ones expect a row inside. With limit = 4,
    /// row.Price &lt; limit + 1 becomes ((json -&gt;&gt; '$.Price') &lt; ($1)), and 5 goes into
    /// Values.
    /// </summary>
    public string Of(Expression expression) =>
        expression switch
        {
            _ when !RowFinder.IsIn(expression) => Parameter(Evaluate(expression)),
            UnaryExpression { NodeType: ExpressionType.Convert } cast => Of(cast.Operand),
            UnaryExpression { NodeType: ExpressionType.Not } not => $"(NOT {Of(not.Operand)})",
            BinaryExpression pair when Operators.TryGetValue(pair.NodeType, out var sign) =>
                $"({Of(pair.Left)} {sign} {Of(pair.Right)})",
            MemberExpression member => Column(member, member.Member.Name),
            MethodCallExpression { Method.Name: "Contains", Object: { } whole, Arguments: [var part] } => Contains(
                whole,
                part
            ),
            _ => throw Unsupported(expression),
        };

    private static NotSupportedException Unsupported(Expression expression) =>
        new($"A list cannot be asked for {expression}.");

    /// <summary>
    /// Works back from the last member to the row, putting each owner in front: level, then
    /// Card.level.
    /// </summary>
    private static string Column(MemberExpression member, string path) =>
        member.Expression switch
        {
            ParameterExpression row => Column(row.Type, path),
            MemberExpression owner => Column(owner, $"{owner.Member.Name}.{path}"),
            _ => throw Unsupported(member),
        };

    // Times are stored with their offsets, so their texts do not sort.
    private static string Comparable(string sql, Type? type) =>
        type == typeof(DateTimeOffset) || type == typeof(DateTimeOffset?) ? $"unixepoch({sql}, 'subsec')" : $"({sql})";

    /// <summary>
    /// Captured variables are fields of a closure object, which reflection reads without building a
    /// delegate. A static field has a null target.
    /// </summary>
    private static object? Evaluate(Expression? expression) =>
        expression switch
        {
            null => null,
            ConstantExpression constant => constant.Value,
            MemberExpression { Member: FieldInfo field } member => field.GetValue(Evaluate(member.Expression)),
            _ => Expression.Lambda(expression).Compile(preferInterpretation: true).DynamicInvoke(),
        };

    /// <summary>
    /// Strings are searched for a part, ignoring case. A collection is evaluated here, so it must
    /// not depend on the row; a list of 3 and 5 is bound as the text [3,5].
    /// </summary>
    private string Contains(Expression whole, Expression part) =>
        whole.Type == typeof(string)
            ? $"(instr(lower({Of(whole)}), lower({Of(part)})) > 0)"
            : $"({Of(part)} IN ({Members((IEnumerable)Evaluate(whole)!)}))";

    // Binding costs more with every parameter, so a list of numbers goes in as one.
    private string Members(IEnumerable values) =>
        values is IEnumerable<int> numbers
            ? $"SELECT value FROM json_each({Parameter(JsonSerializer.Serialize(numbers))})"
            : string.Join(", ", values.Cast<object>().Select(Parameter));

    private string Parameter(object? value)
    {
        // Added before Count is read, so the first value is $1.
        Values.Add(value);
        return Comparable($"${Values.Count}", value?.GetType());
    }

    private sealed class RowFinder : ExpressionVisitor
    {
        private bool _found;

        public static bool IsIn(Expression expression)
        {
            var finder = new RowFinder();
            finder.Visit(expression);
            return finder._found;
        }

        protected override Expression VisitParameter(ParameterExpression node)
        {
            // Once a row is found, a later parameter of another type cannot undo it.
            _found |= node.Type.IsSubclassOf(typeof(SavedRow));
            return node;
        }
    }
}
